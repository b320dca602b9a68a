import { useState } from 'react';
import { View } from 'react-native';
import { ask, StoreInspectionClient as terminal } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { Store, StoreRank } from '../../../api/records/stores';
import {
  askPage,
  ChipRow,
  Link,
  LoadedCard,
  palette,
  AtomicStyles as s,
  Table,
  Text,
} from '../../../ComponentLibrary';
import { allFamilies, codeOf, type StoreFamily } from '../groups';

interface Ranks {
  branchForm?: StoreRank;
  agency?: StoreRank;
}

const periods = [
  { key: 'week', name: '周' },
  { key: 'month', name: '月' },
  { key: 'year', name: '年' },
];

/** Where the store stands by its sales and by their number: in the branch, and in the office. */
function rowsOf({ branchForm, agency }: Ranks) {
  const line = (
    what: string,
    where: string,
    scope: StoreRank = {},
    rank?: Id,
    change: Id = '-',
  ) => ({
    what,
    where,
    change,
    place: `${rank ?? ''}/${scope.rankTotal ?? ''}`,
  });
  const scopes = [
    ['分公司', branchForm],
    ['办事处', agency],
  ] as const;
  return [
    ...scopes.map(([where, scope]) =>
      line('销售额', where, scope, scope?.rankSqeAmt, scope?.increaseAmtRank),
    ),
    ...scopes.map(([where, scope]) =>
      line('销售量', where, scope, scope?.rankSqeQty, scope?.increaseQtyRank),
    ),
  ];
}

interface Props {
  store: Store;
  groups: StoreFamily[];
}

/** How the store does beside the others, in one of its families or in all. */
export function Ranking({ store: { shopKdvCode, shopId }, groups }: Props) {
  const [group, setGroup] = useState(allFamilies);
  const [type, setType] = useState('week');
  const terms = { storeCode: shopKdvCode, shopInfoId: shopId, matklCode: codeOf(group), type };

  async function pick() {
    const params = { category: groups, selectedItem: group };
    const picked = await askPage<StoreFamily>('MaterialGroup', params, 'callback');
    if (picked) setGroup(picked);
  }
  return (
    <LoadedCard<Ranks>
      title="竞争力排名"
      right={<Link inline label={group.title} onPress={pick} />}
      about={terms}
      ask={async () =>
        (await ask(terminal.app_storycheck_custModelShopInfoRankdo_POST, terms)) ?? {}
      }
      blank={{}}
    >
      {ranks => (
        <View style={{ gap: 10 }}>
          <ChipRow
            label="排名周期"
            options={periods}
            chosen={type}
            onPick={({ key }) => setType(key)}
          />
          <Table
            columns={[
              { title: '指标', value: 'what' },
              { title: '范围', value: 'where' },
              { title: '当前排名', value: 'place' },
              { title: '环比', value: 'change' },
            ]}
            rows={rowsOf(ranks)}
          />
          <Text style={[s.fSize(12), s.color(palette.muted)]}>数据源：全门店口径销售</Text>
        </View>
      )}
    </LoadedCard>
  );
}
