import { MainApiClient as api, ask } from '../../api';
import { type Field, FormScreen, mustExist, useParams } from '../../ComponentLibrary';
import { Earlier } from './evaluation/Earlier';
import { productField, productRemark } from './evaluation/fields';
import { type EvaluationParams, publish } from './evaluation/publish';
import { type Added, remarked, sent } from './evaluation/records';

interface FollowUp {
  products: Added[];
}

const fields: Field<FollowUp>[] = [
  {
    kind: 'lines',
    key: 'products',
    label: '商品追评',
    fields: [productField, ...productRemark],
    footer: ({ product }: Added) => <Earlier of={product} />,
  },
];

/** What there is to add about each product of an order that was evaluated before. */
export default function AppendEvaluation() {
  const { productList, callback } = useParams<EvaluationParams>();

  async function write({ products }: FollowUp) {
    await ask(api.evaluate_appendEvaluatend_POST, {
      custAppendEvaluateDtoList: products.map(({ product: { productId, orderNo }, ...added }) => ({
        productId,
        orderNo,
        ...sent(added),
      })),
    });
    callback?.(true);
  }

  return (
    <FormScreen<FollowUp, string>
      title="商品追评"
      load={async () => ({
        products: mustExist(productList).map(product => ({ product, ...remarked() })),
      })}
      fields={fields}
      dimmed={({ products }) => products.some(({ remark }) => !remark)}
      sendLabel="发布"
      send={form => publish(form.products, () => write(form))}
      done={said => said}
      lookAt={{ name: '采购订单', route: 'OrderList' }}
    />
  );
}
