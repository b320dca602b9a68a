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
import { filesField, headFacts, headFields, invested } from './agent/head';
import { spentLines } from './agent/lines';
import { openAgentActivity } from './agent/load';
import { type AgentActivity, activityCosts, activityOf, writeOffOf } from './agent/record';
import { Spending } from './agent/Spending';

/** What was approved stands; what is missing in it is asked for. */
const missing = (...keys: (keyof AgentActivity)[]) =>
  headFields(...keys).map(
    (field): Field<AgentActivity> => ({
      ...field,
      shown: ({ stored }) => isBlank(activityOf(stored)[field.key]),
    }),
  );

const fields: Field<AgentActivity>[] = [
  ...missing('centre', 'office', 'month', 'agent', 'theme', 'place', 'start', 'end', 'target'),
  ...headFields('total'),
  ...missing('adCompany', 'manager', 'content'),
  { kind: 'amount', key: 'realTotal', label: '实际投入金额(元)', required: true },
  filesField('pictures', '活动附件'),
  filesField('summaries', '活动总结'),
  filesField('vouchers', '结算凭证'),
  ...spentLines,
];

/** An agent tells how an activity went and what it has cost, to get its share back. */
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
      checks={[invested, need('realTotal', '请输入实际投入金额')]}
      send={activity => ask(api.custAgentActivity_writeFlowStartnd_POST, writeOffOf(activity))}
      done={({ msg }) => msg}
      lookAt={{ name: '市场活动', route: 'AgentMarketActivity' }}
    />
  );
}
