import { useState } from 'react';
import { MainApiClient as api, ask } from '../../api';
import { activityOrderPage } from '../../business/order/activity';
import { NavigationService, useParams } from '../../ComponentLibrary';
import { ResultPage } from '../../components/screen/ResultPage';
import { whileBusy } from '../../core/kit/whileBusy';
import type { RouteName, Params as RouteParams } from '../../core/NavigationService';
import { session } from '../../core/store';

export interface Params {
  /** The number of the order, or of the participation in an activity. */
  orderCode?: string;
  isActive?: boolean;
  /** Set for orders to agents. */
  isFx?: boolean;
  /** The page that "继续购物" opens. Default: the purchase tab. */
  routeStr?: RouteName;
  routeParams?: RouteParams;
  /** The id of a participation that can be turned into an order at once. */
  transferOrderId?: string | number;
}

function showTab(name: 'procurement' | 'home') {
  NavigationService.popToTop();
  NavigationService.switchTab(name);
}

async function turnIntoOrder(userActId: string | number, code?: string) {
  const participation = await whileBusy(
    ask(api.marketActivity_actToOrderInitnd_POST, { userActId, _loading: true }),
  );
  const { route, params } = activityOrderPage(participation, { kdvCode: session().kdvCode, code });
  NavigationService.navigate(route, params);
}

/** The result of an order that isn't paid at once, or of joining an activity. */
export default function CommitResult() {
  const { orderCode, isActive, isFx, transferOrderId, ...nextPage } = useParams<Params>();
  const [{ routeStr, routeParams }] = useState(nextPage);
  const isFromActivity = routeStr === 'Activity';

  function continueShopping() {
    if (!routeStr) return showTab('procurement');
    NavigationService.popToTop();
    NavigationService.navigate(routeStr, routeParams);
  }

  const ordersRoute = isFx ? 'ChannelPurchaseOrder' : 'OrderList';
  const texts = isActive
    ? { label: '活动参与编号', look: '点击查看我参与的活动', route: 'MyRushPurchase' as const }
    : { label: '订单编号', look: '点击前往订单中心', route: ordersRoute as RouteName };

  return (
    <ResultPage
      title={isActive ? '提交成功！' : '您的订单已提交成功！'}
      record={{
        label: texts.label,
        number: orderCode,
        link: { label: texts.look, onPress: () => NavigationService.navigate(texts.route) },
      }}
      buttons={[
        { label: isFromActivity ? '继续抢' : '继续购物', onPress: continueShopping },
        {
          label: isFromActivity ? '去转单' : '返回首页',
          onPress: () =>
            transferOrderId ? turnIntoOrder(transferOrderId, orderCode) : showTab('home'),
        },
      ]}
      onBack={() => NavigationService.leaveFor('Activity')}
    />
  );
}
