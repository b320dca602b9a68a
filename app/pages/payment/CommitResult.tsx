import { useState } from 'react';
import { MainApiClient as api, ask } from '../../api';
import { activityOrderPage } from '../../business/order/activity';
import { NavigationService, useParams } from '../../ComponentLibrary';
import { ResultPage } from '../../components/screen/ResultPage';
import type { RouteName, Params as RouteParams } from '../../core/NavigationService';
import { session } from '../../core/store';

export interface Params {
  /** The order's number, or that of the participation in an activity. */
  orderCode?: string;
  isActive?: boolean;
  /** An order to an agent. */
  isFx?: boolean;
  /** Where buying goes on; the purchase tab without it. */
  routeStr?: RouteName;
  routeParams?: RouteParams;
  /** The participation that can be turned into an order at once. */
  transferOrderId?: string | number;
}

function showTab(name: 'procurement' | 'home') {
  NavigationService.popToTop();
  NavigationService.switchTab(name);
}

async function turnIntoOrder(userActId: string | number, code?: string) {
  const participation = await ask(api.marketActivity_actToOrderInitnd_POST, {
    userActId,
    _loading: true,
  });
  const { route, params } = activityOrderPage(participation, { kdvCode: session().kdvCode, code });
  NavigationService.navigate(route, params);
}

/** Something was ordered that is not paid at once, or the dealer takes part in an activity. */
export default function CommitResult() {
  const { orderCode, isActive, isFx, transferOrderId, ...given } = useParams<Params>();
  const [{ routeStr, routeParams }] = useState(given);
  const inActivity = routeStr === 'Activity';

  function goOn() {
    if (!routeStr) return showTab('procurement');
    NavigationService.popToTop();
    NavigationService.navigate(routeStr, routeParams);
  }

  const orders = isFx ? 'ChannelPurchaseOrder' : 'OrderList';
  const filed = isActive
    ? { label: '活动参与编号', look: '点击查看我参与的活动', route: 'MyRushPurchase' as const }
    : { label: '订单编号', look: '点击前往订单中心', route: orders as RouteName };

  return (
    <ResultPage
      title={isActive ? '提交成功！' : '您的订单已提交成功！'}
      filed={{
        label: filed.label,
        number: orderCode,
        look: { label: filed.look, onPress: () => NavigationService.navigate(filed.route) },
      }}
      buttons={[
        { label: inActivity ? '继续抢' : '继续购物', onPress: goOn },
        {
          label: inActivity ? '去转单' : '返回首页',
          onPress: () =>
            transferOrderId ? turnIntoOrder(transferOrderId, orderCode) : showTab('home'),
        },
      ]}
      onBack={() => NavigationService.navigate('Activity')}
    />
  );
}
