import { MainApiClient as api, ask } from '../../api';
import { Card, check, Facts, FormScreen, useParams } from '../../ComponentLibrary';
import { filesField, headFields, invested } from './agent/head';
import { plannedLines } from './agent/lines';
import { newActivity, openAgentActivity } from './agent/load';
import { type AgentActivity, activityCosts, planOf } from './agent/record';
import { Spending } from './agent/Spending';
import CheckAgentMarketActivity from './CheckAgentMarketActivity';

const fields = [
  ...headFields('centre', 'office', 'month', 'agent', 'distributors', 'shops', 'theme', 'place'),
  ...headFields('attribute', 'target', 'start', 'end', 'total', 'adCompany', 'manager', 'content'),
  filesField('pictures', '附件'),
  ...plannedLines,
];

const question = (content: string) => ({ title: '提示:', content, once: true });

/** An agent applies for an activity, or once more for one that was sent back. */
export default function AddAgentMarketActivity() {
  const { type, id } = useParams<'AddAgentMarketActivity'>();
  if (type === 'check') return <CheckAgentMarketActivity />;
  const editing = type === 'edit';
  return (
    <FormScreen<AgentActivity, { msg: string }>
      title={editing ? '编辑代理商市场活动' : '新增代理商市场活动'}
      load={() => (editing ? openAgentActivity(id) : newActivity())}
      header={({ stored }) =>
        !!stored?.reason && (
          <Card>
            <Facts small rows={[['说明：', stored.reason]]} />
          </Card>
        )
      }
      fields={fields}
      summary={activity => <Spending label="计划金额" amount={activityCosts(activity, 'amount')} />}
      confirm={({ target, total }) => [
        Number(target) > 1000 && question('活动目标已超1000万，请核实并确认'),
        Number(total) > 10000 && question('活动投入已超10000元，请核实并确认'),
      ]}
      send={async activity => {
        await check(activity, [invested]);
        return ask(api.custAgentActivity_flowStartnd_POST, planOf(activity));
      }}
      done={({ msg }) => msg}
      lookAt={{ name: '市场活动', route: 'AgentMarketActivity' }}
    />
  );
}
