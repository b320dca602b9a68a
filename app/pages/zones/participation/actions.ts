import { MainApiClient as api, ask } from '../../../api';
import type { Participation } from '../../../api/records/activities';
import { activityOrderPage } from '../../../business/order/activity';
import { type Action, NavigationService, ShownError } from '../../../ComponentLibrary';
import { whileBusy } from '../../../core/kit/whileBusy';
import { session } from '../../../core/store';
import { claimedPieces, claimState, partsOf, piecesLeft } from './records';

const refusals: Record<number, string> = {
  1: '该订单已转单！',
  2: '该订单正在转单中！',
  3: '未支付订单不能转单！',
  4: '等待支付结果的订单不能转单！',
};

/** Opens the order form for the pieces of a claim that aren't ordered yet. */
async function order(record: Participation) {
  const { orderCode: code, transFlag } = record;
  if (claimState(record).expired) throw new ShownError('已过期，不能转单！');
  const refusal = refusals[transFlag];
  if (refusal) throw new ShownError(refusal);
  if (piecesLeft(record) < 1) throw new ShownError('已转单！');
  const userActId = partsOf(record)
    .map(({ id }) => id)
    .join(',');
  const content = await whileBusy(
    ask(api.marketActivity_actToOrderInitnd_POST, { userActId, _loading: true }),
  );
  const { route, params } = activityOrderPage(content, { kdvCode: session().kdvCode, code });
  NavigationService.navigate(route, params);
}

function pay(record: Participation) {
  const { id: payId, actPro, orgName, isFenXiao } = record;
  const { activityId, discountTypeName, activityName, endDate: endDateDesc } = actPro;
  const activity = { discountTypeName, activityName, endDateDesc, orgName, isFenXiao };
  const lines = claimedPieces(record);
  NavigationService.navigate('Subscription', {
    flag: true,
    payId,
    prdId: lines.map(line => line.actPro.id).join(','),
    buyNum: lines.map(line => line.buyNum).join(','),
    params: { activityId, ...activity, propsInfo: activity },
  });
}

const hasState = (state: 'orderable' | 'payable' | 'late') => (record: Participation) =>
  claimState(record)[state];

export const claimActions: Action<Participation>[] = [
  { label: '去下单', main: true, when: hasState('orderable'), run: order },
  { label: '去支付', main: true, when: hasState('payable'), run: pay },
  { label: '重新下单', when: hasState('late'), run: () => NavigationService.navigate('Activity') },
];
