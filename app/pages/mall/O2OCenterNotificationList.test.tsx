import { act, screen, waitFor } from '@testing-library/react-native';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { HostConfig } from '../../core/HostConfig';
import { NavigationService } from '../../core/NavigationService';
import { setUserInfo } from '../../core/store';
import { BareWebView } from '../../platform/WebView';
import O2OCenterNotificationDetails from './O2OCenterNotificationDetails';
import O2OCenterNotificationList from './O2OCenterNotificationList';

const forgetSession = () => setUserInfo({ shopMsid: 'forgotten', shopKdvId: 'S700201' });

test('O2OCenterNotificationList: signs in again if the mall’s session has expired', async () => {
  const { standin } = await openScreen(O2OCenterNotificationList, {
    account: 'agent',
    params: { code: 13502, name: '活动通知' },
    before: forgetSession,
  });
  await screen.findByText('双旦促销活动报名通知');

  standin.world.mall.sessions.clear();
  await press('清除未读');
  await press('全选');
  await press('清除未读');
  await screen.findByText('清除未读成功');
  expect(screen.queryByLabelText('未读')).not.toBeOnTheScreen();
});

test('O2OCenterNotificationDetails: signs in again if the mall’s session has expired', async () => {
  await openScreen(O2OCenterNotificationDetails, {
    account: 'agent',
    params: { articleId: 881 },
    before({ faults }) {
      forgetSession();
      faults.add({ on: 'velmoraApiArticle', refuse: '商城登录已失效', times: 1 });
    },
  });
  await screen.findByText('春季换新补贴活动说明');
});

test('O2OCenterNotificationDetails: opens links to the mall with the shop’s session', async () => {
  const params = { articleId: 881 };
  await openScreen(O2OCenterNotificationDetails, {
    account: 'agent',
    params,
    before: forgetSession,
  });
  const { props } = await waitFor(() => screen.UNSAFE_getByType(BareWebView));
  const navigate = jest.spyOn(NavigationService, 'navigate').mockImplementation();
  const uri = `${HostConfig.shophost}BillFlow`;
  act(() => props.onMessage({ nativeEvent: { data: JSON.stringify({ link: uri }) } }));
  expect(navigate).toHaveBeenCalledWith('O2OWebview', { uri });
});
