import { MainApiClient as api, ask } from '../../../api';
import type { Participation } from '../../../api/records/activities';
import { activityOrderPage } from '../../../business/order/activity';
import { type Action, NavigationService, ShownError } from '../../../ComponentLibrary';
import { session } from '../../../core/store';
import { claimStanding, claimsIn, partsOf, piecesLeft } from './records';

const refusals: Record<number, string> = {
  1: '该订单已转单！',
  2: '该订单正在转单中！',
  3: '未支付订单不能转单！',
  4: '等待支付结果的订单不能转单！',
};

/** Makes an order of what was claimed, as far as there is any left. */
async function order(record: Participation) {
  const { orderCode: code, transFlag } = record;
  if (claimStanding(record).expired) throw new ShownError('已过期，不能转单！');
  const refusal = refusals[transFlag];
  if (refusal) throw new ShownError(refusal);
  if (piecesLeft(record) < 1) throw new ShownError('已转单！');
  const userActId = partsOf(record)
    .map(({ id }) => id)
    .join(',');
  const content = await ask(api.marketActivity_actToOrderInitnd_POST, {
    userActId,
    _loading: true,
  });
  const { route, params } = activityOrderPage(content, { kdvCode: session().kdvCode, code });
  NavigationService.navigate(route, params);
}

function pay(record: Participation) {
  const { id: payId, actPro, orgName, isFenXiao } = record;
  const { activityId, discountTypeName, activityName, endDate: endDateDesc } = actPro;
  const activity = { discountTypeName, activityName, endDateDesc, orgName };
  const lines = claimsIn(record);
  NavigationService.navigate('Subscription', {
    flag: true,
    payId,
    prdId: lines.map(line => line.actPro.id).join(','),
    buyNum: lines.map(line => line.buyNum).join(','),
    params: { activityId, ...activity, propsInfo: { ...activity, isFenXiao } },
  });
}

const is = (standing: 'orderable' | 'payable' | 'late') => (record: Participation) =>
  claimStanding(record)[standing];

/** What can be done with what was claimed. */
export const claimActions: Action<Participation>[] = [
  { label: '去下单', main: true, when: is('orderable'), run: order },
  { label: '去支付', main: true, when: is('payable'), run: pay },
  { label: '重新下单', when: is('late'), run: () => NavigationService.navigate('Activity') },
];
