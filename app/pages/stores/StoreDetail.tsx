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
import { evaluationOf, Indicators } from './detail/evaluation';
import { Photo } from './detail/Photo';
import { Ranking } from './detail/Ranking';
import { StoreSales } from './detail/StoreSales';
import { Visits } from './detail/Visits';
import { allFamilies, codeOf, familiesOf, optionOf, type StoreFamily } from './groups';

interface ShownProps {
  store: Store;
  /** Refused ones can be asked for again. */
  families?: StoreFamily[];
}

/** Its families stand above what is told of each, and of all together. */
function Shown({ store, families }: ShownProps) {
  const groups = [allFamilies, ...(families ?? [])];
  const [group, setGroup] = useStateOf(families, allFamilies);
  const reload = useReload();
  const { shopKdvCode: storeCode, fullName: storeName } = store;
  const about = { storeCode, storeName, materialCode: codeOf(group) };
  return (
    <>
      <Photo store={store} group={about.materialCode} />
      <Card title="物料组" right={!families && <Link inline label="重试" onPress={reload} />}>
        <ChipRow
          label="物料组"
          options={groups.map(optionOf)}
          chosen={group.code}
          onPick={({ key }) => setGroup(byKey(groups, key, 'code') ?? allFamilies)}
        />
      </Card>
      <StoreSales storeCode={storeCode} groups={groups} group={group} />
      <LoadedCard
        title="门店综合评价"
        onTitle={() => NavigationService.navigate('StoreEvaluation', about)}
        about={about}
        ask={() => evaluationOf(storeCode, about.materialCode)}
      >
        {indicators => <Indicators of={indicators} />}
      </LoadedCard>
      {about.materialCode ? <Ranking store={store} groups={groups} /> : <Visits {...store} />}
      <Archive storeCode={storeCode} />
      <Text style={[s.mt(16), s.utxc, s.fSize(12), s.color('#AAA')]}>我是有底线的~</Text>
    </>
  );
}

export interface Params {
  obj: Store;
}

/** One of the dealer's stores, as the terminal system sees it. */
export default function StoreDetail() {
  const { obj: store = {} as Store } = useParams<Params>();
  return (
    <DetailScreen
      title={store.fullName ?? ''}
      load={async () => ({ families: await familiesOf(store.shopKdvCode) })}
      actions={[{ label: '联系门店', main: true, run: () => callStaff(store.shopKdvCode) }]}
    >
      {({ families }) => <Shown store={store} families={families} />}
    </DetailScreen>
  );
}
