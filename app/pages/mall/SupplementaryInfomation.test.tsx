import { screen, waitFor } from '@testing-library/react-native';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { NavigationService } from '../../core/NavigationService';
import { settings } from '../../core/settings';
import { download } from '../../platform/transfer';
import SupplementaryInfomation from './SupplementaryInfomation';

jest.mock('../../platform/transfer');

test('SupplementaryInfomation: signs in again if the mall ends the session before the form is filled in', async () => {
  const { standin } = await openScreen(SupplementaryInfomation, {
    account: 'agent',
    params: { shopMsid: 'its own', o2oShopId: 700202, kdvShopId: 'S700202', isReadonly: '0' },
    before: ({ world }) => world.mall.sessions.set('its own', 700202),
  });
  await screen.findByText(/^请您根据公司资质类型/);
  standin.world.mall.sessions.clear();
  const push = jest.spyOn(NavigationService, 'push').mockImplementation(() => {});
  await press('开户行名称');
  await waitFor(() => expect(push).toHaveBeenCalled());
  const [, params] = push.mock.lastCall ?? [];
  expect(standin.world.mall.sessions.get(`${params?.shopMsid}`)).toBe(700202);
  push.mockRestore();
});

test('SupplementaryInfomation: loads tax types again after a refusal, and shows a failed download', async () => {
  settings.payeeDocument = 'https://mall.test/sample.docx';
  jest.mocked(download).mockRejectedValue(new Error('404'));
  const { standin } = await openScreen(SupplementaryInfomation, {
    account: 'agent',
    params: { shopMsid: 'its own', o2oShopId: 700202, isReadonly: '0' },
    before({ world, faults }) {
      world.mall.sessions.set('its own', 700202);
      faults.add({ on: 'taxTypes', refuse: '系统繁忙', times: 1 });
    },
  });
  await screen.findByText(/^请您根据公司资质类型/);
  await press('税分类');
  await press('一般纳税人');
  await waitFor(() => expect(screen.getByText('一般纳税人')).toBeOnTheScreen());
  expect(standin.sent('taxTypes')).toHaveLength(2);
  await press('下载开票资料模板');
  expect(await screen.findByText('下载失败，请重试')).toBeOnTheScreen();
});
