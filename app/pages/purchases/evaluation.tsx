import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';
import type { OrderJudgement } from '../../api/records/evaluations';
import { askForm, type Fact, Facts, type Field, Stars, showSheet } from '../../ComponentLibrary';
import { getMsgInfo } from '../../core/CommonUtils';
import { whileBusy } from '../../core/kit/whileBusy';
import { beforeChange } from '../../core/outcome';

const aspects = [
  ['产品评价', 'productLevel'],
  ['服务态度', 'serviceLevel'],
  ['物流速度', 'logisticsLevel'],
  ['发货速度', 'deliveryLevel'],
] as const;

const fields: Field<OrderJudgement>[] = [
  ...aspects.map(([label, key]): Field<OrderJudgement> => ({ label, key, kind: 'stars' })),
  { label: '评价内容', key: 'evaluationContent', kind: 'long', placeholder: '请输入评价内容' },
];

export const showEvaluation = (evaluation: OrderJudgement, date?: string) =>
  showSheet(
    '评价信息',
    <Facts
      rows={[
        ['评价日期', date, { when: date }],
        ...aspects.map(
          ([label, key]): Fact => [label, <Stars key={key} value={Number(evaluation[key]) || 0} />],
        ),
        ['评价内容', evaluation.evaluationContent],
      ]}
    />,
  );

interface Order {
  orderId?: Id;
  orgId: Id;
  /** Id of the first partial order at the maker. */
  erpId?: string;
}

const noStars = { productLevel: 0, serviceLevel: 0, logisticsLevel: 0, deliveryLevel: 0 };

/** Lets the user evaluate an order, or shows the existing evaluation. False if nothing was sent. */
export async function evaluateOrder(order: Order): Promise<boolean> {
  // Without an evaluation the answer may be `{}`, which `ask` would refuse.
  const request = api.orderEvaluation_initnd_POST({ ...order, loginType: 'CS' });
  const answer = await whileBusy(beforeChange(request));
  // The session has ended.
  if (answer === undefined) return false;
  if (answer?.productEvaluate) {
    void showEvaluation(answer.productEvaluate);
    return false;
  }
  const newEvaluation = await askForm<OrderJudgement>('评价', {
    fields,
    initial: { ...noStars, evaluationContent: '' },
    note: getMsgInfo(14246556242)?.join('\n'),
    send: judgement => ask(api.orderEvaluation_saveEvaluatend_POST, { ...order, ...judgement }),
  });
  return !!newEvaluation;
}
