import { useState } from 'react';
import { View } from 'react-native';
import { ask, StoreInspectionClient as terminalApi } from '../../../api';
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
import { allGroups, codeOf, type StoreGroup } from '../materialGroups';

interface Ranks {
  branchForm?: StoreRank;
  agency?: StoreRank;
}

const periods = [
  { key: 'week', name: '周' },
  { key: 'month', name: '月' },
  { key: 'year', name: '年' },
];

/** The store's ranks by revenue and by quantity, each within its branch and its office. */
function rowsOf({ branchForm, agency }: Ranks) {
  const rowOf = (
    indicator: string,
    area: string,
    scope: StoreRank = {},
    rank?: Id,
    change: Id = '-',
  ) => ({
    indicator,
    area,
    change,
    position: `${rank ?? ''}/${scope.rankTotal ?? ''}`,
  });
  const scopes = [
    ['分公司', branchForm],
    ['办事处', agency],
  ] as const;
  return [
    ...scopes.map(([area, scope]) =>
      rowOf('销售额', area, scope, scope?.rankSqeAmt, scope?.increaseAmtRank),
    ),
    ...scopes.map(([area, scope]) =>
      rowOf('销售量', area, scope, scope?.rankSqeQty, scope?.increaseQtyRank),
    ),
  ];
}

interface Props {
  store: Store;
  groups: StoreGroup[];
}

/** The store's ranks among others, for one material group or for all. */
export function Ranking({ store: { shopKdvCode, shopId }, groups }: Props) {
  const [group, setGroup] = useState(allGroups);
  const [type, setType] = useState('week');
  const terms = { storeCode: shopKdvCode, shopInfoId: shopId, matklCode: codeOf(group), type };

  async function pick() {
    const params = { category: groups, selectedItem: group };
    const newGroup = await askPage<StoreGroup>('MaterialGroup', params, 'callback');
    if (newGroup) setGroup(newGroup);
  }
  return (
    <LoadedCard<Ranks>
      title="竞争力排名"
      right={<Link inline label={group.title} onPress={pick} />}
      dependsOn={terms}
      load={async () =>
        (await ask(terminalApi.app_storycheck_custModelShopInfoRankdo_POST, terms)) ?? {}
      }
      placeholder={{}}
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
              { title: '指标', value: 'indicator' },
              { title: '范围', value: 'area' },
              { title: '当前排名', value: 'position' },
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
