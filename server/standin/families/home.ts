import { dms, main, mainOpen, refuse } from '../kit';
import type { World } from '../world';
import { type Account, accountNamed, customerOf } from '../world/accounts';
import { designs } from '../world/designs';
import { menuOf } from '../world/menus';
import { toReceive } from '../world/purchases';
import { returnsToReceive, returnsToShip } from '../world/returns';
import { ordersToApprove, ordersToShip } from '../world/sales';

type MenuItem = ReturnType<typeof menuOf>[number];

const entries = (account: Account): MenuItem[] => menuOf(account).flatMap(item => item.subMenuList);

const shortcuts = [
  '采购订单',
  '零售录入',
  '分销录入',
  '当前库存',
  '余额',
  '我的门店',
  '政策返利',
  '澜岳学堂',
];

/** The menu entries that count as opened before the user has opened any. */
const visitedMenus = ['采购订单', '当前库存', '零售录入', '销售出库', '余额'];

const visitsOf = (world: World, account: Account) =>
  world.menuVisits.get(account.id) ??
  visitedMenus.flatMap(name =>
    entries(account)
      .filter(item => item.sourceName === name)
      .map(({ id }) => id),
  );

/** A dealer's open tasks, by the list that shows them. */
const pending: Record<string, (world: World, dealer: number) => unknown[]> = {
  ddsh: ordersToApprove,
  xsck: ordersToShip,
  cgrk: toReceive,
  return_wait_inbound: returnsToReceive,
  return_wait_outbound: returnsToShip,
};

const tab = (name: string, url: string) => ({
  name,
  url,
  iconUrlPathInfo: '',
  iconUrlSelectedPathInfo: '',
  font: '#8a9494',
  fontSelected: '#00AAA6',
});

export const homeFamily = [
  // These two are requested before the sign-in.
  ...mainOpen({
    'GET /footerNavigationConfig/findByPlatform.nd': () => ({
      list: [
        tab('首页', 'home'),
        tab('任务', 'task'),
        tab('采购', 'procurement'),
        tab('会场', 'Renovation'),
        tab('栖屿', ''),
        tab('我的', 'me'),
      ],
    }),
    'GET /custMenuVisit/homePageMenuList.nd': ({
      world,
      account = accountNamed(world, 'demo'),
    }) => ({
      list: shortcuts.flatMap(name => entries(account).filter(item => item.sourceName === name)),
    }),
  }),
  ...main({
    'POST /custMenuVisit/addOrUpdate.nd': ({ world, account, fields }) => {
      const entry = entries(account).find(({ id }) => `${id}` === `${fields.menuId}`);
      const previous = visitsOf(world, account).filter(id => id !== entry?.id);
      if (entry) world.menuVisits.set(account.id, [entry.id, ...previous]);
      return {};
    },
    'GET /custMenuVisit/page.nd': ({ world, account }) => ({
      list: visitsOf(world, account)
        .flatMap(id => entries(account).filter(item => item.id === id))
        .map(({ url, sourceName, menuCode }) => ({
          customerAccountSourceUrl: url,
          customerAccountSourceName: sourceName,
          iconUrl: '',
          menuCode,
        })),
    }),
    'GET /order/waitCheckNum.nd': ({ world, account }) => ({
      waitCheckNum: ordersToApprove(world, account.customerId).length,
    }),

    'GET /wechat/designComponent/getCurrCustDesignComponent.nd': ({ world, origin }) => ({
      list: designs(world.products, origin).map(({ blocks, ...design }) => design),
    }),
    'GET /wechat/designComponent/data.nd': ({ world, origin, fields }) => {
      const design = designs(world.products, origin).find(
        ({ id }) => `${id}` === fields.componentId,
      );
      return design ? { id: design.id, data: JSON.stringify(design.blocks) } : refuse('页面不存在');
    },
    'GET /comm/queryExclusiveShopInfoList.nd': ({ world, account }) => ({
      data: world.stores
        .filter(
          ({ customerId, isExclusiveShop }) => customerId === account.customerId && isExclusiveShop,
        )
        .map(store => ({
          shopFullName: store.name,
          shopLevel: 'A',
          shopKdvCode: store.kdvCode,
          marketCenter: '青岛营销中心',
          gridName: `${store.countyName}网格`,
          enterAgeLimit: 6,
          channel: '专营',
          isSpecialShop: '1',
          materialGroup: '冰箱,洗衣机,空调',
        })),
    }),
  }),
  ...dms({
    getSuperscriptModuleCount: ({ world, account, fields }) => ({
      data: Object.fromEntries(
        `${fields.module}`
          .split(',')
          .map(name => [name, pending[name]?.(world, account.customerId).length ?? 0]),
      ),
    }),
    findOmsOrgConfigByOrgName: ({ fields, world, account }) => ({
      data: {
        orgName: fields.orgName || customerOf(world, account).customerName,
        orgConfigs: [
          { title: '当日发货', contents: ['17:00前接受的订单，当天发货。'] },
          { title: '次日发货', contents: ['17:00后接受的订单，次日17:00前发出。'] },
        ],
      },
    }),
  }),
];
