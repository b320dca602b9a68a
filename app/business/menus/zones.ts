import type { RouteName, Target } from '../../core/NavigationService';
import type { ServerMenuItem } from '../../core/store';

const findNamed = (items: ServerMenuItem[] | undefined, name: string) =>
  items?.find(item => item.sourceName?.includes(name));

/** Finds an entry in a section of the menu. Parts of both names are enough. */
export const menuEntry = (menu: ServerMenuItem[], section: string, entry: string) =>
  findNamed(findNamed(menu, section)?.subMenuList, entry);

const hasZone =
  (name: string) =>
  (menu: ServerMenuItem[]): boolean =>
    !!findNamed(menuEntry(menu, '首页', '专区')?.subMenuList, name);

const hasEntry =
  (section: string, name: string) =>
  (menu: ServerMenuItem[]): boolean =>
    !!menuEntry(menu, section, name);

interface Tile {
  name: string;
  icon: string;
  isAllowed: (menu: ServerMenuItem[]) => boolean;
  /** The training academy has none, because it isn't a page of the app. */
  target?: Target;
}

const purchasePage = (type: string): Target => ({ route: 'procurement', params: { type } });
const page = (route: RouteName): Target => ({ route });

export const tiles: Tile[] = [
  {
    name: '工程专区',
    icon: 'menu_procurement_gongcheng',
    isAllowed: hasZone('工程专区'),
    target: purchasePage('gongcheng'),
  },
  {
    name: '套购专区',
    icon: 'menu_procurement_taogou',
    isAllowed: hasZone('套购专区'),
    target: purchasePage('taogou'),
  },
  {
    name: '特惠专区',
    icon: 'menu_procurement_tehui',
    isAllowed: hasZone('特惠专区'),
    target: purchasePage('tehui'),
  },
  {
    name: '活动专区',
    icon: 'menu_Activity',
    isAllowed: hasZone('活动专区'),
    target: page('Activity'),
  },
  {
    name: '资金认领',
    icon: 'menu_capitalClaimList',
    isAllowed: hasEntry('财务中心', '资金认领'),
    target: page('capitalClaimList'),
  },
  {
    name: '我的门店',
    icon: 'menu_Mystore',
    isAllowed: hasEntry('终端管理', '我的门店'),
    target: page('Mystore'),
  },
  { name: '澜岳学堂', icon: 'menu_school', isAllowed: hasEntry('自助服务', '澜岳学堂') },
  {
    name: '定制专区',
    icon: 'menu_procurement_dingzhi',
    isAllowed: hasZone('定制专区'),
    target: purchasePage('dingzhi'),
  },
];
