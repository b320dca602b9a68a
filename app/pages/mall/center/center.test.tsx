import { screen, waitFor } from '@testing-library/react-native';
import { press } from '../../../../test/gestures';
import { openScreen } from '../../../../test/openScreen';
import { NavigationService } from '../../../core/NavigationService';
import { session, setUserInfo } from '../../../core/store';
import O2OCenter from '../O2OCenter';
import { getOtherMenu } from './menu';
import { obstacle, yuanOf } from './money';

test.each([
  [123456, '1,234.56'],
  ['1234567', '12,345.67'],
  [5, '0.05'],
  [-250, '-2.50'],
  [12345.6, '123.45'],
  [undefined, '0.00'],
  ['未知', '0.00'],
])('%p hundredths of a yuan read %s', (fen, text) => {
  expect(yuanOf(fen)).toBe(text);
});

const ready = { isOpenAccountSuccess: true, bankStatus: true, payStatus: 1 };

test.each([
  [{}, 'AuthReal'],
  [{ ...ready, bankStatus: false, payStatus: 0 }, 'BankCardList'],
  [{ ...ready, payStatus: '0' }, 'AuthPasswordInit'],
  [{ ...ready, payStatus: undefined }, undefined],
  [ready, undefined],
])('with %j the way to the money leads over %s', (status, entry) => {
  expect(obstacle(status)?.entry).toBe(entry);
});

test('some kinds of business have newer pages', () => {
  const page = (type?: unknown) => getOtherMenu('BankCardList', type).actionPath;
  expect([0, '0'].map(page)).toEqual(
    Array(2).fill(expect.stringMatching(/\/NewBankCardList\?OPENSOURCE=QVZ&fromPage=Me$/)),
  );
  expect(page('1')).toMatch(/\/BankCardList\?/);
  expect(page()).toMatch(/\/BankCardList\?/);
});

test('the shop that is shown is the one whose money moves', async () => {
  const opened = jest.spyOn(NavigationService, 'navigate').mockImplementation(() => {});
  const { standin } = await openScreen(O2OCenter, {
    account: 'agent',
    params: { kdvId: 'S700201' },
  });
  await screen.findByText('宏远家电青岛展厅');
  const withdrawn = await screen.findAllByText(/^[\d,]+\.\d\d$/);
  const { shopMsid } = session();

  // The other shop still has to be opened: that has a session of its own.
  await press('宏远家电青岛展厅');
  await press('李哥庄澜岳生活馆-S700202');
  await waitFor(() => expect(opened).toHaveBeenCalledWith('ShopAgreement', expect.anything()));
  const [, params] = opened.mock.lastCall ?? [];
  expect(params?.shopMsid).not.toBe(shopMsid);
  expect(screen.getByText('宏远家电青岛展厅')).toBeOnTheScreen();
  expect(withdrawn[0]).toBeOnTheScreen();

  await press('余额提现');
  expect(opened).toHaveBeenLastCalledWith('O2OWebview', {
    uri: expect.stringContaining('WalletWithdrawal'),
    title: '余额提现',
  });
  expect(standin.sent('velmoraApiWalletAmount').map(({ fields }) => fields.msid)).toEqual(
    expect.arrayContaining([shopMsid]),
  );
  expect(session().shopMsid).toBe(shopMsid);
  opened.mockRestore();
});

test('the mall has no say in whether the app is signed in', async () => {
  const { standin } = await openScreen(O2OCenter, {
    before: ({ faults }) => faults.add({ on: 'queryCustShop', refuse: '系统繁忙' }),
  });
  await waitFor(() => expect(standin.sent('queryCustShop')).toHaveLength(1));
  expect(session().ssoLoginToken).not.toBe('');
});

test('whom the mall has forgotten since is signed in again for the same shop', async () => {
  await openScreen(O2OCenter, {
    account: 'agent',
    before: () => setUserInfo({ shopMsid: 'forgotten', shopKdvId: 'S700201' }),
  });
  await screen.findByText('宏远家电青岛展厅');
  expect((await screen.findAllByText(/^[1-9][\d,]*\.\d\d$/)).length).toBeGreaterThan(0);
  expect(session()).toMatchObject({ shopIsLogin: true, shopKdvId: 'S700201' });
});

test('whoever changes who takes old appliances hears what became of it', async () => {
  const { standin } = await openScreen(O2OCenter, {
    account: 'agent',
    params: { kdvId: 'S700201' },
  });
  await screen.findByText('宏远家电青岛展厅');
  async function change(fault: object) {
    standin.faults.add({ on: 'POST /api/velmora/recycling', times: 1, ...fault });
    await press('旧电回收方式');
    await press('门店自行回收');
  }
  await change({ refuse: '暂不能修改' });
  await screen.findByText('暂不能修改');
  await change({ lost: 'answer' });
  await screen.findByText('修改结果未知，请重新进入“旧电回收方式”确认');
  await change({});
  await screen.findByText('修改成功');
});
