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
  /** The tab that the slot opens. The mall isn't a tab. */
  route?: RouteName;
  /** Index of that tab. */
  tabIndex?: number;
  name: string;
  icons: [idle: ImageSourcePropType, chosen: ImageSourcePropType];
  /** Shows only a picture, without the name. */
  picture?: boolean;
  isShown: (account: AccountRecord | undefined) => boolean;
}

const forDealers = (account?: AccountRecord) => !isGridManager(account) && !isSinkingStaff(account);

const slots: Slot[] = [
  { route: 'home', tabIndex: 0, name: '首页', icons: [home, homeChosen], isShown: () => true },
  {
    route: 'task',
    tabIndex: 1,
    name: '任务',
    icons: [task, taskChosen],
    isShown: account => !forDealers(account),
  },
  {
    route: 'procurement',
    tabIndex: 2,
    name: '采购',
    icons: [purchase, purchaseChosen],
    isShown: account => !isSinkingStaff(account),
  },
  {
    route: 'Renovation',
    tabIndex: 3,
    name: '会场',
    icons: [hall, hall],
    picture: true,
    isShown: forDealers,
  },
  { name: '栖屿', icons: [shop, shop], isShown: forDealers },
  { route: 'me', tabIndex: 4, name: '我的', icons: [me, meChosen], isShown: () => true },
];

export interface ShownSlot {
  route?: RouteName;
  name: string;
  selected: boolean;
  picture?: boolean;
  colour: string;
  /** The built-in icon is used if the back end has none, or if that one can't be loaded. */
  icon: {
    uri?: string;
    builtIn: ImageSourcePropType;
    /** Shown while another icon is loaded. */
    placeholder: ImageSourcePropType;
  };
}

/** The slots for an account, with names, colours and icons from the back end. */
export function shownSlots(
  account: AccountRecord | undefined,
  focusedIndex: number,
  configuredTabs: TabBarItem[] = [],
): ShownSlot[] {
  return slots.flatMap(({ route, tabIndex, name, icons, picture, isShown }, index) => {
    if (!isShown(account)) return [];
    const item = configuredTabs[index];
    const isSelected = tabIndex === focusedIndex;
    const colour = isSelected ? item?.fontSelected || palette.accent : item?.font || palette.ink;
    return {
      route: route && ((item?.url || route) as RouteName),
      name: item?.name || name,
      selected: isSelected,
      picture,
      colour,
      icon: {
        uri: isSelected ? item?.iconUrlSelectedPathInfo : item?.iconUrlPathInfo,
        builtIn: icons[isSelected ? 1 : 0],
        placeholder: icons[0],
      },
    };
  });
}
