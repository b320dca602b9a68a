import { screen, waitFor } from '@testing-library/react-native';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { NavigationService } from '../../core/NavigationService';
import { session, setUserInfo } from '../../core/store';
import { getOtherMenu } from './center/menu';
import { missingStep, yuanOf } from './center/money';
import O2OCenter from './O2OCenter';

test.each([
  [123456, '1,234.56'],
  ['1234567', '12,345.67'],
  [5, '0.05'],
  [-250, '-2.50'],
  [12345.6, '123.45'],
  [undefined, '0.00'],
  ['未知', '0.00'],
])('yuanOf: formats %p as %s', (fen, text) => {
  expect(yuanOf(fen)).toBe(text);
});

const ready = { isOpenAccountSuccess: true, bankStatus: true, payStatus: 1 };

test.each([
  [{}, 'AuthReal'],
  [{ ...ready, bankStatus: false, payStatus: 0 }, 'BankCardList'],
  [{ ...ready, payStatus: '0' }, 'AuthPasswordInit'],
  [{ ...ready, payStatus: undefined }, undefined],
  [ready, undefined],
])('missingStep: with %j returns %s', (status, entry) => {
  expect(missingStep(status)?.entry).toBe(entry);
});

test('getOtherMenu: returns newer pages for some types of business', () => {
  const page = (type?: unknown) => getOtherMenu('BankCardList', type).actionPath;
  expect([0, '0'].map(page)).toEqual(
    Array(2).fill(expect.stringMatching(/\/NewBankCardList\?OPENSOURCE=QVZ&fromPage=Me$/)),
  );
  expect(page('1')).toMatch(/\/BankCardList\?/);
  expect(page()).toMatch(/\/BankCardList\?/);
});

test('O2OCenter: keeps the current shop if the selected one isn’t open yet', async () => {
  const navigate = jest.spyOn(NavigationService, 'navigate').mockImplementation(() => {});
  const { standin } = await openScreen(O2OCenter, {
    account: 'agent',
    params: { kdvId: 'S700201' },
  });
  await screen.findByText('宏远家电青岛展厅');
  const amounts = await screen.findAllByText(/^[\d,]+\.\d\d$/);
  const { shopMsid } = session();

  // The other shop isn't open yet, and has its own session.
  await press('宏远家电青岛展厅');
  await press('李哥庄澜岳生活馆-S700202');
  await waitFor(() => expect(navigate).toHaveBeenCalledWith('ShopAgreement', expect.anything()));
  const [, params] = navigate.mock.lastCall ?? [];
  expect(params?.shopMsid).not.toBe(shopMsid);
  expect(screen.getByText('宏远家电青岛展厅')).toBeOnTheScreen();
  expect(amounts[0]).toBeOnTheScreen();

  // If users could leave meanwhile, the mall's page would open over another one.
  standin.faults.add({ on: 'velmoraApiAccountStatus', delay: 300, times: 1 });
  await press('余额提现');
  expect(screen.getByLabelText('请稍候')).toBeOnTheScreen();
  await waitFor(() =>
    expect(navigate).toHaveBeenLastCalledWith('O2OWebview', {
      uri: expect.stringContaining('WalletWithdrawal'),
      title: '余额提现',
    }),
  );
  expect(standin.sent('velmoraApiWalletAmount').map(({ fields }) => fields.msid)).toEqual(
    expect.arrayContaining([shopMsid]),
  );
  expect(session().shopMsid).toBe(shopMsid);
  navigate.mockRestore();
});

test('O2OCenter: doesn’t sign the user out after a refusal by the mall', async () => {
  const { standin } = await openScreen(O2OCenter, {
    before: ({ faults }) => faults.add({ on: 'queryCustShop', refuse: '系统繁忙' }),
  });
  await waitFor(() => expect(standin.sent('queryCustShop')).toHaveLength(1));
  expect(session().ssoLoginToken).not.toBe('');
});

test('O2OCenter: signs in again for the same shop if the mall’s session has expired', async () => {
  await openScreen(O2OCenter, {
    account: 'agent',
    before: () => setUserInfo({ shopMsid: 'forgotten', shopKdvId: 'S700201' }),
  });
  await screen.findByText('宏远家电青岛展厅');
  expect((await screen.findAllByText(/^[1-9][\d,]*\.\d\d$/)).length).toBeGreaterThan(0);
  expect(session()).toMatchObject({ shopIsLogin: true, shopKdvId: 'S700201' });
});

test('O2OCenter: a press signs in again once, also if the mall refuses for another reason', async () => {
  const navigate = jest.spyOn(NavigationService, 'navigate').mockImplementation(() => {});
  const { standin } = await openScreen(O2OCenter, {
    account: 'agent',
    params: { kdvId: 'S700201' },
    before({ faults }) {
      setUserInfo({ shopMsid: '', shopKdvId: '' });
      faults.add(
        { on: 'velmoraApiAccountStatus', refuse: '系统繁忙' },
        { on: 'velmoraApiWalletAmount', refuse: '系统繁忙' },
      );
    },
  });
  await screen.findByText('宏远家电青岛展厅');
  await press('余额提现');
  await waitFor(() => expect(standin.sent('login/v3')).toHaveLength(2));
  await screen.findByText('系统繁忙');

  standin.faults.clear();
  standin.world.mall.sessions.clear();
  await press('重试');
  await waitFor(() => expect(screen.getAllByText(/^[1-9][\d,]*\.\d\d$/)).not.toHaveLength(0));

  standin.world.mall.sessions.clear();
  await press('余额提现');
  await waitFor(() => expect(navigate).toHaveBeenCalledWith('O2OWebview', expect.anything()));
  expect(standin.sent('login/v3')).toHaveLength(4);
  navigate.mockRestore();
});

test('O2OCenter: shows whether the way of recycling was changed', async () => {
  const { standin } = await openScreen(O2OCenter, {
    account: 'agent',
    params: { kdvId: 'S700201' },
  });
  await screen.findByText('宏远家电青岛展厅');
  async function change(fault: object) {
    standin.faults.add(
      { on: 'GET /api/velmora/recycling', times: 1, delay: 300 },
      { on: 'POST /api/velmora/recycling', times: 1, ...fault },
    );
    await press('旧电回收方式');
    // If users could choose another shop meanwhile, they would seem to change that one.
    expect(screen.getByLabelText('请稍候')).toBeOnTheScreen();
    await press('门店自行回收');
  }
  await change({ refuse: '暂不能修改' });
  await screen.findByText('暂不能修改');
  await change({ lost: 'answer' });
  await screen.findByText('修改结果未知，请重新进入“旧电回收方式”确认');
  await change({});
  await screen.findByText('修改成功');
});
