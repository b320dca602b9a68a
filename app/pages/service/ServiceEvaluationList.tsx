import { MainApiClient as api, ask } from '../../api';
import { Card, ListScreen, NavigationService, palette, Tag } from '../../ComponentLibrary';
import { session } from '../../core/store';
import type { Params } from './ServiceComDetail';

async function load() {
  const { account } = session();
  const [questionnaire] =
    (await ask(api.serviceEstimate_listnd_GET, { account: account?.account })) ?? [];
  const { id = '', desc, details = [] } = questionnaire ?? {};
  return { list: details.map(item => ({ item, desc, id })), totalPage: 1 };
}

/** The service providers that the dealer is asked to evaluate now. */
export default function ServiceEvaluationList() {
  return (
    <ListScreen<Params>
      title="服务评价"
      load={load}
      keyOf={({ item }) => item.enterpriseKdv}
      row={params => (
        <Card
          title={params.item.serverName}
          right={
            params.item.scoreArray ? undefined : <Tag text="待审核" colour={palette.waiting} />
          }
          onPress={() => NavigationService.navigate('serviceComDetail', params)}
        />
      )}
      reloadOn="focus"
      empty="暂无数据"
      emptyText="暂无数据"
    />
  );
}
