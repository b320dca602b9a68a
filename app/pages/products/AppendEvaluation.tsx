import { MainApiClient as api, ask } from '../../api';
import { type Field, FormScreen, mustExist, useParams } from '../../ComponentLibrary';
import { EarlierEvaluation } from './evaluation/EarlierEvaluation';
import { productField, productRemarkFields } from './evaluation/fields';
import { type EvaluationParams, publish } from './evaluation/publish';
import { type ProductRemark, remarkOf, remarkToSend } from './evaluation/records';

interface FollowUpForm {
  products: ProductRemark[];
}

const fields: Field<FollowUpForm>[] = [
  {
    kind: 'lines',
    key: 'products',
    label: '商品追评',
    fields: [productField, ...productRemarkFields],
    footer: ({ product }: ProductRemark) => <EarlierEvaluation of={product} />,
  },
];

/** Form to add a follow-up to the evaluation of each product of an order. */
export default function AppendEvaluation() {
  const { productList, callback } = useParams<EvaluationParams>();

  async function sendFollowUps({ products }: FollowUpForm) {
    await ask(api.evaluate_appendEvaluatend_POST, {
      custAppendEvaluateDtoList: products.map(({ product: { productId, orderNo }, ...remark }) => ({
        productId,
        orderNo,
        ...remarkToSend(remark),
      })),
    });
    callback?.(true);
  }

  return (
    <FormScreen<FollowUpForm, string>
      title="商品追评"
      load={async () => ({
        products: mustExist(productList).map(product => ({ product, ...remarkOf() })),
      })}
      fields={fields}
      dimmed={({ products }) => products.some(({ remark }) => !remark)}
      sendLabel="发布"
      send={form => publish(form.products, () => sendFollowUps(form))}
      done={message => message}
      lookAt={{ name: '采购订单', route: 'OrderList' }}
    />
  );
}
