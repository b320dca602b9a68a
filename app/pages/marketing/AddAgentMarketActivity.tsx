import { MainApiClient as api, ask } from '../../api';
import { Card, check, Facts, FormScreen, useParams } from '../../ComponentLibrary';
import { coversCosts, filesField, groupCheck, headFields } from './agent/fields';
import { plannedLines } from './agent/lines';
import { newActivity, openAgentActivity } from './agent/load';
import { type AgentActivity, activityCosts, applicationPayload } from './agent/record';
import { Spending } from './agent/Spending';
import CheckAgentMarketActivity from './CheckAgentMarketActivity';

const fields = [
  ...headFields('centre', 'office', 'month', 'agent', 'distributors', 'shops', 'theme', 'place'),
  ...headFields('attribute', 'target', 'start', 'end', 'total', 'adCompany', 'manager', 'content'),
  filesField('pictures', '附件'),
  ...plannedLines,
];

const question = (content: string) => ({ title: '提示:', content, once: true });

/** Form in which an agent applies for an activity, or again for a rejected one. */
export default function AddAgentMarketActivity() {
  const { type, id } = useParams<'AddAgentMarketActivity'>();
  if (type === 'check') return <CheckAgentMarketActivity />;
  const isEditing = type === 'edit';
  return (
    <FormScreen<AgentActivity, { msg: string }>
      title={isEditing ? '编辑代理商市场活动' : '新增代理商市场活动'}
      load={() => (isEditing ? openAgentActivity(id) : newActivity())}
      header={({ stored }) =>
        !!stored?.reason && (
          <Card>
            <Facts small rows={[['说明：', stored.reason]]} />
          </Card>
        )
      }
      fields={fields}
      checks={[groupCheck]}
      summary={activity => <Spending label="计划金额" amount={activityCosts(activity, 'amount')} />}
      confirm={({ target, total }) => [
        Number(target) > 1000 && question('活动目标已超1000万，请核实并确认'),
        Number(total) > 10000 && question('活动投入已超10000元，请核实并确认'),
      ]}
      send={async activity => {
        await check(activity, [coversCosts]);
        return ask(api.custAgentActivity_flowStartnd_POST, applicationPayload(activity));
      }}
      done={({ msg }) => msg}
      lookAt={{ name: '市场活动', route: 'AgentMarketActivity' }}
    />
  );
}
