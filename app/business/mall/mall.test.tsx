import { act, fireEvent, screen } from '@testing-library/react-native';
import axios from 'axios';
import { openScreen } from '../../../test/openScreen';
import { ShopMallSession } from '../../api';
import { cutAt } from '../../components/screen/Highlight';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { HostConfig } from '../../core/HostConfig';
import { NavigationService } from '../../core/NavigationService';
import { session } from '../../core/store';
import { enterMall } from './enterMall';
import { withSession } from './pages';
import { shopsLike } from './shops';

test('shops are found by literal text, and the match is cut out', () => {
  const shops = [{ name: '崂山(旗舰)店', outerId: 'VL700101', username: '13800000001' }].map(
    shop => ({ id: 1, kdvId: 'S1', kdvCustomerId: 1, ...shop }),
  );
  const found = (text: string) => shopsLike(shops, text).length;
  expect(['vl7', '(旗', '1380', '*', ''].map(found)).toEqual([1, 1, 1, 0, 0]);
  expect(cutAt('VL7-vl7', 'vl')).toEqual(['', 'VL', '7-', 'vl', '7']);
});

async function enter(account: string) {
  const entered = jest.fn();
  const Page = () => (
    <Button onPress={async () => entered(await enterMall())}>
      <Text>栖屿</Text>
    </Button>
  );
  const { standin } = await openScreen(Page, { account });
  await press('栖屿');
  return { entered, standin };
}

async function press(text: string) {
  const pressed = await screen.findByText(text);
  await act(async () => {
    fireEvent.press(pressed);
    await new Promise(done => setTimeout(done, 110));
  });
}

test('a list of shops that is no list is none, unless it was refused or is a page', async () => {
  jest.spyOn(axios, 'post').mockResolvedValueOnce({ data: {} });
  expect(await ShopMallSession.queryCustShopAccountList(501)).toEqual({ data: [] });
  jest.spyOn(axios, 'post').mockResolvedValueOnce({ data: '<html>' });
  await expect(ShopMallSession.queryCustShopAccountList(501)).rejects.toThrow('系统异常');
  jest.spyOn(axios, 'post').mockResolvedValueOnce({ data: { code: 1, message: '系统繁忙' } });
  await expect(ShopMallSession.queryCustShopAccountList(501)).rejects.toThrow('系统繁忙');
});

test('a main account with one shop is taken in at once', async () => {
  const { entered } = await enter('demo');
  expect(entered).toHaveBeenCalledWith(expect.objectContaining({ kdvId: 'S700101' }));
  expect(session()).toMatchObject({ shopUserId: 788101, shopKdvId: 'S700101' });
  expect(session().shopMsid).toMatch(/^[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-/);
});

test('a clerk proves with the code of the shop that they may enter', async () => {
  const { entered, standin } = await enter('store');
  expect(await screen.findByText('崂山澜岳专卖店-S700501')).toBeOnTheScreen();
  await press('立即登录');
  expect(standin.sent('login/v3')).toHaveLength(0);
  await press('发送验证码');
  expect(await screen.findByText('已发送至138****0099')).toBeOnTheScreen();
  fireEvent.changeText(screen.getByLabelText('请输入'), '123456');
  await press('立即登录');
  expect(entered).toHaveBeenCalledWith(expect.objectContaining({ kdvId: 'S700501' }));
  expect(session()).toMatchObject({ shopIsLogin: true, shopAccessToken: 'mall-700501' });
});

test('a code that was right counts for the next try, too', async () => {
  const { entered, standin } = await enter('store');
  await press('发送验证码');
  fireEvent.changeText(screen.getByLabelText('请输入'), '123456');
  standin.faults.add({ on: 'login/v3', refuse: '系统繁忙' });
  await press('立即登录');
  expect(entered).not.toHaveBeenCalled();
  standin.faults.clear();
  await press('立即登录');
  expect(entered).toHaveBeenCalledWith(expect.objectContaining({ kdvId: 'S700501' }));
});

test.each([
  ['1', 'SupplementaryInfomation', '1'],
  ['0', 'ShopAgreement', '0'],
])(
  'a shop that is not open (review %s) goes on with %s, in a session of its own',
  async (auditStatus, route, isReadonly) => {
    const opened = jest.spyOn(NavigationService, 'navigate').mockImplementation(() => {});
    const shop = { id: 7, kdvId: 'S700101', isOpenAccountSuccess: '0', auditStatus };
    jest
      .spyOn(ShopMallSession, 'queryCustShopAccountList')
      .mockResolvedValue({ data: [shop] } as never);
    const { shopMsid } = session();
    const { entered } = await enter('demo');
    expect(opened).toHaveBeenCalledWith(route, {
      shopMsid: expect.stringMatching(/^[0-9a-f-]{36}$/),
      o2oShopId: 7,
      isReadonly,
    });
    expect(entered).toHaveBeenCalledWith(undefined);
    expect(session().shopMsid).toBe(shopMsid);
    jest.restoreAllMocks();
  },
);

test('a refused login leaves the app signed in where it was', async () => {
  await enter('demo');
  const { shopMsid, shopKdvId } = session();
  const elsewhere = { id: 1, kdvId: 'S1', kdvCustomerId: 501, isOpenAccountSuccess: '1' };
  await expect(ShopMallSession.adminLoginShop(elsewhere)).rejects.toThrow('该门店未开通商城账号');
  expect(session()).toMatchObject({ shopMsid, shopKdvId });
});

test.each([
  ['https://mall.test/BillFlow?OPENSOURCE=QVZ', '&accessToken=a%26%22b&msid=m-1'],
  ['https://mall.test/BillFlow', '?accessToken=a%26%22b&msid=m-1'],
  ['https://mall.test.evil.example/BillFlow', ''],
  ['http://mall.test/BillFlow', ''],
])('of all sites only the mall gets the session: %s', (address, more) => {
  HostConfig.shophost = 'https://mall.test';
  const { url, trusted } = withSession(address, { shopAccessToken: 'a&"b', shopMsid: 'm-1' });
  expect(url).toBe(address + more);
  expect(trusted?.origin).toBe(more ? 'https://mall.test' : undefined);
});
