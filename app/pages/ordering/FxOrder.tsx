import { moneyNotes } from '../../business/order/activity';
import { agentChoices, fromAgent } from '../../business/order/agent';
import type { LineLook } from '../../business/order/spec';
import { joined, OrderForm, useParams } from '../../ComponentLibrary';
import {
  type ClaimedOrder,
  claimedWays,
  loadClaimed,
  type Params,
  sendClaimed,
} from './activity/claimed';
import {
  type ActivityGoodsLine,
  activityLineLook,
  feeItems,
  mustBeCombination,
  rebate,
} from './activity/lines';
import { activityNow } from './activity/load';
import { Sets } from './activity/Sets';
import { agentChecks } from './agent/checks';

const lookOf = (line: ActivityGoodsLine, order: ClaimedOrder): LineLook => ({
  ...activityLineLook(line, order),
  notes: [joined('  ', ...moneyNotes(line.activity))],
});

const groupsOf = ({ lines }: ClaimedOrder) =>
  lines.map(({ activity }) => ({ orgId: activity.fwOrgId, matklId: activity.matklId }));

/** Orders products of an activity from the agent. */
export default function FxOrder() {
  const params = useParams<Params>();
  return (
    <OrderForm<ClaimedOrder>
      {...fromAgent}
      title="确认订单"
      load={() => loadClaimed(params)}
      loadMethods={claimedWays}
      choices={[{ kind: 'supplier', title: '供应商' }, ...agentChoices<ClaimedOrder>()]}
      goodsLink={(order, change) => <Sets order={order} change={change} />}
      line={lookOf}
      series={['翎澈', '专供']}
      rebate={rebate({ isFenXiao: 'Y', agent: params.res?.agentCode })}
      retail={() => true}
      fee={{ documentSource: '5', store: 'id', items: order => feeItems(order) }}
      loadCurrent={order =>
        activityNow(order, { key: order.lines[0]?.activity.fwOrgId ?? '', name: '' })
      }
      checks={[mustBeCombination, ...agentChecks(groupsOf)]}
      send={order => sendClaimed(order, params)}
      back={{ buttonTitle: '返回活动专区', route: 'Activity' }}
    />
  );
}
