import type { Store } from '../../api/records/stores';
import {
  Card,
  ChipRow,
  callStaff,
  DetailScreen,
  Link,
  LoadedCard,
  NavigationService,
  AtomicStyles as s,
  Text,
  useParams,
  useReload,
  useStateOf,
} from '../../ComponentLibrary';
import { byKey } from '../../core/CommonUtils';
import { Archive } from './detail/Archive';
import { Indicators, loadEvaluation } from './detail/evaluation';
import { Photo } from './detail/Photo';
import { Ranking } from './detail/Ranking';
import { StoreSales } from './detail/StoreSales';
import { Visits } from './detail/Visits';
import { allGroups, codeOf, loadGroups, optionOf, type StoreGroup } from './materialGroups';

interface ContentProps {
  store: Store;
  /** Missing if the back end refused them. The user can then retry. */
  storeGroups?: StoreGroup[];
}

/** Chips for the material groups, and below them the store's data for the chosen group, or for all. */
function StoreContent({ store, storeGroups }: ContentProps) {
  const groups = [allGroups, ...(storeGroups ?? [])];
  const [group, setGroup] = useStateOf(storeGroups, allGroups);
  const reload = useReload();
  const { shopKdvCode: storeCode, fullName: storeName } = store;
  const storeParams = { storeCode, storeName, materialCode: codeOf(group) };
  return (
    <>
      <Photo store={store} group={storeParams.materialCode} />
      <Card title="物料组" right={!storeGroups && <Link inline label="重试" onPress={reload} />}>
        <ChipRow
          label="物料组"
          options={groups.map(optionOf)}
          chosen={group.code}
          onPick={({ key }) => setGroup(byKey(groups, key, 'code') ?? allGroups)}
        />
      </Card>
      <StoreSales storeCode={storeCode} groups={groups} group={group} />
      <LoadedCard
        title="门店综合评价"
        onTitlePress={() => NavigationService.navigate('StoreEvaluation', storeParams)}
        dependsOn={storeParams}
        load={() => loadEvaluation(storeCode, storeParams.materialCode)}
      >
        {indicators => <Indicators of={indicators} />}
      </LoadedCard>
      {storeParams.materialCode ? <Ranking store={store} groups={groups} /> : <Visits {...store} />}
      <Archive storeCode={storeCode} />
      <Text style={[s.mt(16), s.utxc, s.fSize(12), s.color('#AAA')]}>我是有底线的~</Text>
    </>
  );
}

export interface Params {
  obj: Store;
}

/** One of the dealer's stores, with data from the terminal system. */
export default function StoreDetail() {
  const { obj: store = {} as Store } = useParams<Params>();
  return (
    <DetailScreen
      title={store.fullName ?? ''}
      load={async () => ({ storeGroups: await loadGroups(store.shopKdvCode) })}
      actions={[{ label: '联系门店', main: true, run: () => callStaff(store.shopKdvCode) }]}
    >
      {({ storeGroups }) => <StoreContent store={store} storeGroups={storeGroups} />}
    </DetailScreen>
  );
}
