import type { ImageSourcePropType } from 'react-native';
import type { TabBarItem } from '../../api/records/menus';
import type { RouteName } from '../../core/NavigationService';
import { palette } from '../../core/palette';
import type { AccountRecord } from '../../core/store';
import hall from '../../images/home/zhuangxiu.png';
import home from '../../images/tab/home.png';
import homeChosen from '../../images/tab/homed.png';
import me from '../../images/tab/me.png';
import meChosen from '../../images/tab/med.png';
import shop from '../../images/tab/shop.png';
import purchase from '../../images/tab/take.png';
import purchaseChosen from '../../images/tab/taked.png';
import task from '../../images/tab/task.png';
import taskChosen from '../../images/tab/tasked.png';
import { isGridManager, isSinkingStaff } from '../roles';

interface Slot {
  /** The tab that it leads to; the mall is none. */
  route?: RouteName;
  /** Where that tab stands among the tabs. */
  place?: number;
  name: string;
  icons: [idle: ImageSourcePropType, chosen: ImageSourcePropType];
  /** A picture without a name. */
  picture?: boolean;
  shown: (account: AccountRecord | undefined) => boolean;
}

const forDealers = (account?: AccountRecord) => !isGridManager(account) && !isSinkingStaff(account);

const slots: Slot[] = [
  { route: 'home', place: 0, name: '首页', icons: [home, homeChosen], shown: () => true },
  {
    route: 'task',
    place: 1,
    name: '任务',
    icons: [task, taskChosen],
    shown: account => !forDealers(account),
  },
  {
    route: 'procurement',
    place: 2,
    name: '采购',
    icons: [purchase, purchaseChosen],
    shown: account => !isSinkingStaff(account),
  },
  {
    route: 'Renovation',
    place: 3,
    name: '会场',
    icons: [hall, hall],
    picture: true,
    shown: forDealers,
  },
  { name: '栖屿', icons: [shop, shop], shown: forDealers },
  { route: 'me', place: 4, name: '我的', icons: [me, meChosen], shown: () => true },
];

export interface ShownSlot {
  route?: RouteName;
  name: string;
  selected: boolean;
  picture?: boolean;
  colour: string;
  /** The built-in picture stands in where the back end has none, or one that doesn't load. */
  icon: {
    uri?: string;
    builtIn: ImageSourcePropType;
    /** Already here when another look has to be fetched first. */
    meanwhile: ImageSourcePropType;
  };
}

/** The slots that an account sees, as the back end dressed them. */
export function shownSlots(
  account: AccountRecord | undefined,
  focused: number,
  configured: TabBarItem[] = [],
): ShownSlot[] {
  return slots.flatMap(({ route, place, name, icons, picture, shown }, index) => {
    if (!shown(account)) return [];
    const item = configured[index];
    const selected = place === focused;
    const colour = selected ? item?.fontSelected || palette.accent : item?.font || palette.ink;
    return {
      route: route && ((item?.url || route) as RouteName),
      name: item?.name || name,
      selected,
      picture,
      colour,
      icon: {
        uri: selected ? item?.iconUrlSelectedPathInfo : item?.iconUrlPathInfo,
        builtIn: icons[selected ? 1 : 0],
        meanwhile: icons[0],
      },
    };
  });
}
