import { MainApiClient as api, ask } from '../../api';
import {
  Card,
  Facts,
  type Field,
  FormScreen,
  isBlank,
  need,
  useParams,
} from '../../ComponentLibrary';
import { coversCosts, filesField, headFacts, headFields } from './agent/fields';
import { spentLines } from './agent/lines';
import { openAgentActivity } from './agent/load';
import { type AgentActivity, activityCosts, activityOf, writeOffPayload } from './agent/record';
import { Spending } from './agent/Spending';

/** Approved values can't be changed, so only missing ones have a field. */
const ifMissing = (...keys: (keyof AgentActivity)[]) =>
  headFields(...keys).map(
    (field): Field<AgentActivity> => ({
      ...field,
      shown: ({ stored }) => isBlank(activityOf(stored)[field.key]),
    }),
  );

const fields: Field<AgentActivity>[] = [
  ...ifMissing('centre', 'office', 'month', 'agent', 'theme', 'place', 'start', 'end', 'target'),
  ...headFields('total'),
  ...ifMissing('adCompany', 'manager', 'content'),
  { kind: 'amount', key: 'realTotal', label: '实际投入金额(元)', required: true },
  filesField('pictures', '活动附件'),
  filesField('summaries', '活动总结'),
  filesField('vouchers', '结算凭证'),
  ...spentLines,
];

/** Form in which an agent reports an activity's actual costs to be reimbursed. */
export default function WriteOffAgentMarketActivity() {
  const { id } = useParams<'WriteOffAgentMarketActivity'>();
  return (
    <FormScreen<AgentActivity, { msg: string }>
      title="核销市场活动"
      load={() => openAgentActivity(id)}
      header={activity => (
        <Card title={activity.stored?.activityTheme}>
          <Facts rows={headFacts(activityOf(activity.stored))} />
        </Card>
      )}
      fields={fields}
      summary={activity => (
        <Spending label="实际金额" amount={activityCosts(activity, 'realAmount')} />
      )}
      checks={[coversCosts, need('realTotal', '请输入实际投入金额')]}
      send={activity => ask(api.custAgentActivity_writeFlowStartnd_POST, writeOffPayload(activity))}
      done={({ msg }) => msg}
      lookAt={{ name: '市场活动', route: 'AgentMarketActivity' }}
    />
  );
}
