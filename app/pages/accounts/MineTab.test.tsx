import { screen } from '@testing-library/react-native';
import type { Account } from '../../../server/standin/world/accounts';
import { messagesOf } from '../../../server/standin/world/messages';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { NavigationService } from '../../core/NavigationService';
import { setUserInfo } from '../../core/store';
import MineTab from './MineTab';
import { modulesOf } from './mine/counts';
import { menuGroups } from './mine/groups';

const open = jest.spyOn(NavigationService, 'navigate').mockImplementation(() => {});
beforeEach(() => jest.clearAllMocks());

test('menuGroups: omits entries of other tabs', () => {
  const entry = (sourceName: string) => ({ id: sourceName, sourceName });
  const entries = [entry('搜索框'), entry('采购订单'), entry('购物车')];
  const section = (sourceName: string, isShow: string | number = 0, subMenuList = entries) => ({
    id: 1,
    sourceName,
    isShow,
    subMenuList,
  });
  const sections = [
    section('首页导航'),
    section('采购'),
    section('采购中心', '0'),
    section('隐藏', 1),
    section('空', 0, []),
    // Back ends send null for missing fields.
    section('无', 0, null as never),
    section(null as never, 1),
  ];
  expect(menuGroups(sections)).toEqual([{ name: '采购中心', entries: [entry('采购订单')] }]);
});

test.each([
  ['14168810879,1', '17453', 'cgrk,ddsh,xsck'],
  ['14168810879', '', 'cgrk,xsck'],
  ['1', '17453', ''],
  [undefined, undefined, ''],
])('modulesOf: for systems %s and markets %s returns %s', (loginSystem, marketModels, modules) => {
  expect(modulesOf({ loginSystem, marketModels })).toBe(modules);
});

test('MineTab: requests nothing when nobody is signed in', async () => {
  const { standin } = await openScreen(MineTab, {
    before: () => setUserInfo({ ssoLoginToken: '' }),
  });
  expect(screen.getByText('去登录')).toBeOnTheScreen();
  expect(standin.sent('priceMessage')).toHaveLength(0);
});

test('MineTab: opens pages, dashboards and the mall from the menu', async () => {
  const menu = ['采购订单=OrderList?state=1', '库存报表=Repertoryreport', 'O2O=O2OCenter', '无='];
  const { standin } = await openScreen(MineTab, {
    before: () => {
      const subMenuList = menu.map((text, id) => {
        const [sourceName, ...url] = text.split('=');
        return { id, sourceName, url: url.join('=') };
      });
      const section = { id: 9, level: 0, sourceName: '中心', isShow: 0, subMenuList };
      setUserInfo({ controlMenu: { list: [section] } });
    },
  });
  const [owner] = standin.world.accounts as [Account];
  const unread = messagesOf(standin.world, owner).notices.filter(({ done }) => !done);
  expect((await screen.findAllByText(`${unread.length}`)).length).toBeGreaterThan(0);
  await press('采购订单');
  expect(open).toHaveBeenCalledWith('OrderList', { state: '1', title: '采购订单' });
  expect(standin.sent('writeLog')[0]?.fields).toMatchObject({ menuName: '采购订单' });
  expect(standin.sent('addOrUpdate')).toHaveLength(1);
  await press('库存报表');
  expect(open).toHaveBeenLastCalledWith('StoreDetailWebView', {
    url: expect.stringMatching(/^http/),
    title: '库存报表',
  });
  await press('O2O');
  expect(open).toHaveBeenLastCalledWith('O2OCenter', { title: 'O2O中心', kdvId: 'S700101' });
  await press('无');
  expect(screen.getByText('未配置跳转链接，请联系管理员')).toBeOnTheScreen();
  expect(standin.sent('addOrUpdate')).toHaveLength(2);
});
