import { View } from 'react-native';
import { MainApiClient as api, pages } from '../../api';
import type { Community } from '../../api/records/communities';
import { Card, ListScreen, palette, AtomicStyles as s } from '../../ComponentLibrary';
import { NavigationService } from '../../core/NavigationService';
import { HouseFacts } from './communities/HouseFacts';
import { ProgressFigure } from './communities/ProgressFigure';
import { progressOf } from './communities/progress';

const statuses = [
  { key: '', name: '全部' },
  { key: 0, name: '未拓展' },
  { key: 1, name: '拓展中' },
  { key: 2, name: '已拓展' },
];
const badges: Record<string, [name: string, colour: string]> = {
  0: ['未拓展', palette.muted],
  1: ['拓展中', palette.accent],
};

function HouseCard({ house }: { house: Community }) {
  const [badge, colour] = badges[`${house.status}`] ?? ['已拓展', '#D25F00'];
  const { guests, sales } = progressOf(house);
  return (
    <Card
      title={house.houseName}
      right={badge}
      rightColour={colour}
      onPress={() => NavigationService.navigate('HousingDetail', { id: house.id })}
    >
      <HouseFacts house={house} />
      {`${house.status}` !== '0' && (
        <View
          style={[s.mt(8), s.plr(10), s.radiusA(8), s.bgColor(palette.panel), s.udr, { gap: 12 }]}
        >
          <ProgressFigure of={guests} caption="累计获客(人)" />
          <ProgressFigure of={sales} caption="累计销售(万元)" />
        </View>
      )}
    </Card>
  );
}

/** The residential communities around the dealer's stores. */
export default function HousingList() {
  return (
    <ListScreen<Community>
      title="小区列表"
      search={{ term: 'searchStr', placeholder: '请输入小区名称/任务名称' }}
      tabs={{ term: 'status', options: statuses }}
      load={(terms, pageNo) =>
        pages(api.compassHouse_listnd_GET, { searchStr: '', ...terms, pageNo })
      }
      row={house => <HouseCard house={house} />}
      empty="暂无数据"
    />
  );
}
