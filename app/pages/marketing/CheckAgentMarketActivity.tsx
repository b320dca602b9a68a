import { Card, DetailScreen, Facts, Pictures, useParams } from '../../ComponentLibrary';
import { headFacts } from './agent/head';
import { openAgentActivity } from './agent/load';
import { SpentCards } from './agent/SpentCards';

const addresses = (items: { path?: string }[]) => items.map(({ path = '' }) => path);

/** One activity of an agent: what was planned, and what came of it. */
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
              <Pictures urls={addresses(activity.pictures)} />
            </Card>
          )}
          {activity.vouchers.length > 0 && (
            <Card title="结算凭证">
              <Pictures urls={addresses(activity.vouchers)} />
            </Card>
          )}
          <SpentCards activity={activity} />
        </>
      )}
    </DetailScreen>
  );
}
