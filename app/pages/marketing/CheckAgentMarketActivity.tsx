import { Card, DetailScreen, Facts, Pictures, useParams } from '../../ComponentLibrary';
import { headFacts } from './agent/fields';
import { openAgentActivity } from './agent/load';
import { SpentCards } from './agent/SpentCards';

const urlsOf = (items: { path?: string }[]) => items.map(({ path = '' }) => path);

/** An agent's activity with its planned and actual costs. */
export default function CheckAgentMarketActivity() {
  const { id } = useParams<'CheckAgentMarketActivity'>();
  return (
    <DetailScreen title="查看代理商市场活动" load={() => openAgentActivity(id)}>
      {activity => (
        <>
          <Card title={activity.theme}>
            <Facts rows={headFacts(activity)} />
          </Card>
          {activity.pictures.length > 0 && (
            <Card title="活动附件">
              <Pictures urls={urlsOf(activity.pictures)} />
            </Card>
          )}
          {activity.vouchers.length > 0 && (
            <Card title="结算凭证">
              <Pictures urls={urlsOf(activity.vouchers)} />
            </Card>
          )}
          <SpentCards activity={activity} />
        </>
      )}
    </DetailScreen>
  );
}
