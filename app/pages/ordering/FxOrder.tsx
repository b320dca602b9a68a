import { moneyNotes } from '../../business/order/activity';
import { agentChoices, fromAgent } from '../../business/order/agent';
import type { LineLook } from '../../business/order/spec';
import { joined, OrderForm, useParams } from '../../ComponentLibrary';
import {
  type AgentActivityOrder,
  loadAgentActivity,
  loadAgentActivityMethods,
  type Params,
  sendAgentActivity,
} from './activity/fromAgent';
import { reloadGoods } from './activity/fromMaker';
import {
  type ActivityGoodsLine,
  activityLineLook,
  feeItems,
  mustBeCombination,
  rebate,
} from './activity/lines';
import { PackageCount } from './activity/PackageCount';
import { agentChecks } from './agent/checks';

const lookOf = (line: ActivityGoodsLine, order: AgentActivityOrder): LineLook => ({
  ...activityLineLook(line, order),
  notes: [joined('  ', ...moneyNotes(line.activity))],
});

const groupsOf = ({ lines }: AgentActivityOrder) =>
  lines.map(({ activity }) => ({ orgId: activity.fwOrgId, matklId: activity.matklId }));

/** Orders products of an activity from the agent. */
export default function FxOrder() {
  const params = useParams<Params>();
  return (
    <OrderForm<AgentActivityOrder>
      {...fromAgent}
      title="确认订单"
      load={() => loadAgentActivity(params)}
      loadMethods={loadAgentActivityMethods}
      choices={[{ kind: 'supplier', title: '供应商' }, ...agentChoices<AgentActivityOrder>()]}
      goodsLink={(order, change) => <PackageCount order={order} change={change} />}
      line={lookOf}
      series={['翎澈', '专供']}
      rebate={rebate({ isFenXiao: 'Y', agent: params.res?.agentCode })}
      retail={() => true}
      fee={{ documentSource: '5', store: 'id', items: order => feeItems(order) }}
      loadCurrent={order =>
        reloadGoods(order, { key: order.lines[0]?.activity.fwOrgId ?? '', name: '' })
      }
      checks={[mustBeCombination, ...agentChecks(groupsOf)]}
      send={order => sendAgentActivity(order, params)}
      back={{ buttonTitle: '返回活动专区', route: 'Activity' }}
    />
  );
}
