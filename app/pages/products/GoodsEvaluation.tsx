import { MainApiClient as api, ask } from '../../api';
import { FormScreen, mustExist, useParams } from '../../ComponentLibrary';
import { evaluationFields } from './evaluation/fields';
import { type EvaluationParams, publish } from './evaluation/publish';
import {
  formOf,
  isRated,
  lacksReason,
  type OrderEvaluation,
  recordsOf,
} from './evaluation/records';

/** Form to evaluate an order that has arrived: its delivery, and each product. */
export default function GoodsEvaluation() {
  const { productList, callback } = useParams<EvaluationParams>();

  async function load() {
    const products = mustExist(productList);
    const orderNo = products[0]?.orderNo;
    return formOf(products, await ask(api.evaluate_listByorderNond_GET, { orderNo }));
  }
  async function sendEvaluation(form: OrderEvaluation, isDraft: boolean) {
    const custProductEvaluateDtoList = recordsOf(form, isDraft);
    await ask(api.evaluate_batchAddnd_POST, { custProductEvaluateDtoList });
    callback?.(true);
  }

  return (
    <FormScreen<OrderEvaluation, string>
      title="评价"
      load={load}
      fields={evaluationFields}
      dimmed={({ products }) => !products.every(isRated)}
      confirm={({ products }) =>
        products.some(lacksReason) && {
          content:
            '您对产品,价格,利润打了较低评分，请具体描述您的不满吧，对我们改进产品有巨大的帮助',
          cancel: '去填写',
          ok: '直接提交',
        }
      }
      send={form => publish([...form.products, form], () => sendEvaluation(form, false))}
      done={message => message}
      lookAt={{ name: '采购订单', route: 'OrderList' }}
      leaving={{
        title: '确定退出评价吗？',
        content: '已编辑的内容将自动保存',
        cancel: '继续评价',
        ok: '退出评价',
        save: form => sendEvaluation(form, true),
      }}
    />
  );
}
