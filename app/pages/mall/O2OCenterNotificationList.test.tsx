import { screen } from '@testing-library/react-native';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { setUserInfo } from '../../core/store';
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
