import type { RouteName, Target } from '../../core/NavigationService';
import type { ServerMenuItem } from '../../core/store';

const named = (items: ServerMenuItem[] | undefined, name: string) =>
  items?.find(item => item.sourceName?.includes(name));

/** An entry below a section of the menu, both found by a part of their names. */
export const menuEntry = (menu: ServerMenuItem[], section: string, entry: string) =>
  named(named(menu, section)?.subMenuList, entry);

const zone =
  (name: string) =>
  (menu: ServerMenuItem[]): boolean =>
    !!named(menuEntry(menu, '首页', '专区')?.subMenuList, name);

const entry =
  (section: string, name: string) =>
  (menu: ServerMenuItem[]): boolean =>
    !!menuEntry(menu, section, name);

interface Tile {
  name: string;
  icon: string;
  allowed: (menu: ServerMenuItem[]) => boolean;
  /** The training academy is no page of the app. */
  target?: Target;
}

const purchase = (type: string): Target => ({ route: 'procurement', params: { type } });
const page = (route: RouteName): Target => ({ route });

export const tiles: Tile[] = [
  {
    name: '工程专区',
    icon: 'menu_procurement_gongcheng',
    allowed: zone('工程专区'),
    target: purchase('gongcheng'),
  },
  {
    name: '套购专区',
    icon: 'menu_procurement_taogou',
    allowed: zone('套购专区'),
    target: purchase('taogou'),
  },
  {
    name: '特惠专区',
    icon: 'menu_procurement_tehui',
    allowed: zone('特惠专区'),
    target: purchase('tehui'),
  },
  {
    name: '活动专区',
    icon: 'menu_Activity',
    allowed: zone('活动专区'),
    target: page('Activity'),
  },
  {
    name: '资金认领',
    icon: 'menu_capitalClaimList',
    allowed: entry('财务中心', '资金认领'),
    target: page('capitalClaimList'),
  },
  {
    name: '我的门店',
    icon: 'menu_Mystore',
    allowed: entry('终端管理', '我的门店'),
    target: page('Mystore'),
  },
  { name: '澜岳学堂', icon: 'menu_school', allowed: entry('自助服务', '澜岳学堂') },
  {
    name: '定制专区',
    icon: 'menu_procurement_dingzhi',
    allowed: zone('定制专区'),
    target: purchase('dingzhi'),
  },
];
