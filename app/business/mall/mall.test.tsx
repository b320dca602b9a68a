import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { openScreen } from '../../../test/openScreen';
import { ShopMallSession } from '../../api';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { HostConfig } from '../../core/HostConfig';
import { NavigationService } from '../../core/NavigationService';
import { session } from '../../core/store';
import { enterMall } from './enterMall';
import { withSession } from './pages';
import { ShopStoreList } from './ShopStoreList';
import { shopsLike } from './shops';

test('shopsLike: matches the typed text literally', () => {
  const shops = [{ name: '崂山(旗舰)店', outerId: 'VL700101', username: '13800000001' }].map(
    shop => ({ id: 1, kdvId: 'S1', kdvCustomerId: 1, ...shop }),
  );
  const matchCount = (text: string) => shopsLike(shops, text).length;
  expect(['vl7', '(旗', '1380', '*', ''].map(matchCount)).toEqual([1, 1, 1, 0, 0]);
});

test('ShopStoreList: accepts a missing account number and a numeric phone number', () => {
  const ids = { id: 1, kdvId: 'S1', kdvCustomerId: 1, outerId: null };
  const shop = { ...ids, name: '崂山店', username: 13_800_000_001 };
  render(<ShopStoreList dataSource={[shop]} search="1380" isShow onChange={() => {}} />);
  expect(screen.getByText('崂山店')).toBeOnTheScreen();
});

async function openMall(account: string) {
  const onEnter = jest.fn();
  const Page = () => (
    <Button onPress={async () => onEnter(await enterMall())}>
      <Text>栖屿</Text>
    </Button>
  );
  const { standin } = await openScreen(Page, { account });
  await press('栖屿');
  return { onEnter, standin };
}

async function press(text: string) {
  const pressed = await screen.findByText(text);
  await act(async () => {
    fireEvent.press(pressed);
    await new Promise(done => setTimeout(done, 110));
  });
}

test('enterMall: signs main accounts in at once if they have one shop', async () => {
  const { onEnter } = await openMall('demo');
  expect(onEnter).toHaveBeenCalledWith(expect.objectContaining({ kdvId: 'S700101' }));
  expect(session()).toMatchObject({ shopUserId: 788101, shopKdvId: 'S700101' });
  expect(session().shopMsid).toMatch(/^[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-/);
});

test("enterMall: asks sub-accounts for a code that is sent to the shop's phone", async () => {
  const { onEnter, standin } = await openMall('store');
  expect(await screen.findByText('崂山澜岳专卖店-S700501')).toBeOnTheScreen();
  await press('立即登录');
  expect(standin.sent('login/v3')).toHaveLength(0);
  await press('发送验证码');
  expect(await screen.findByText('已发送至138****0099')).toBeOnTheScreen();
  fireEvent.changeText(screen.getByLabelText('请输入'), '123456');
  await press('立即登录');
  expect(onEnter).toHaveBeenCalledWith(expect.objectContaining({ kdvId: 'S700501' }));
  expect(session()).toMatchObject({ shopIsLogin: true, shopAccessToken: 'mall-700501' });
});

test("ShopLogin: can't be closed while it checks the code", async () => {
  const { standin } = await openMall('store');
  await press('发送验证码');
  fireEvent.changeText(screen.getByLabelText('请输入'), '123456');
  standin.faults.add({ on: 'judgeCaptcha', delay: 300 });
  await press('立即登录');
  expect(screen.getByLabelText('请稍候')).toBeOnTheScreen();
});

test("ShopLogin: doesn't check a code again after a failed login", async () => {
  const { onEnter, standin } = await openMall('store');
  await press('发送验证码');
  fireEvent.changeText(screen.getByLabelText('请输入'), '123456');
  standin.faults.add({ on: 'login/v3', refuse: '系统繁忙' });
  await press('立即登录');
  expect(onEnter).not.toHaveBeenCalled();
  standin.faults.clear();
  await press('立即登录');
  expect(onEnter).toHaveBeenCalledWith(expect.objectContaining({ kdvId: 'S700501' }));
});

test.each([
  ['1', 'SupplementaryInfomation', '1'],
  ['0', 'ShopAgreement', '0'],
])(
  "enterMall: with audit status %s, a shop that isn't open leads to %s, and the session stays the same",
  async (auditStatus, route, isReadonly) => {
    const opened = jest.spyOn(NavigationService, 'navigate').mockImplementation(() => {});
    const shop = { id: 7, kdvId: 'S700101', isOpenAccountSuccess: '0', auditStatus };
    jest
      .spyOn(ShopMallSession, 'queryCustShopAccountList')
      .mockResolvedValue({ data: [shop] } as never);
    const { shopMsid } = session();
    const { onEnter } = await openMall('demo');
    expect(opened).toHaveBeenCalledWith(route, {
      shopMsid: expect.stringMatching(/^[0-9a-f-]{36}$/),
      o2oShopId: 7,
      kdvShopId: 'S700101',
      isReadonly,
    });
    expect(onEnter).toHaveBeenCalledWith(undefined);
    expect(session().shopMsid).toBe(shopMsid);
    jest.restoreAllMocks();
  },
);

test.each([
  ['https://mall.test/BillFlow?OPENSOURCE=QVZ', '&accessToken=a%26%22b&msid=m-1'],
  ['https://mall.test/BillFlow', '?accessToken=a%26%22b&msid=m-1'],
  ['https://mall.test.evil.example/BillFlow', ''],
  ['http://mall.test/BillFlow', ''],
])("withSession: adds the session only to the mall's own addresses: %s", (address, added) => {
  HostConfig.shophost = 'https://mall.test';
  const { url, trusted } = withSession(address, { shopAccessToken: 'a&"b', shopMsid: 'm-1' });
  expect(url).toBe(address + added);
  expect(trusted?.origin).toBe(added ? 'https://mall.test' : undefined);
});
