import { NavigationService, useParams } from '../../ComponentLibrary';
import { ResultPage } from '../../components/screen/ResultPage';
import type { RouteName } from '../../core/NavigationService';

export interface Params {
  /** The number of the order, or several numbers in one string. */
  data?: string;
  /** The page that lists such orders. */
  orderNavigation?: RouteName;
  buttonTitle?: string;
  gobackNavigation?: RouteName;
}

/** The result of an accepted order. If it had fees, they are paid. */
export default function OrderSuccess() {
  const { data, orderNavigation, buttonTitle, gobackNavigation = 'home' } = useParams<Params>();
  const openNextPage = () => NavigationService.leaveFor(gobackNavigation);
  return (
    <ResultPage
      title="提交成功"
      record={{
        label: '订单号',
        number: data,
        link: {
          label: '点击查看我的订单中心',
          onPress: () => NavigationService.navigate(orderNavigation ?? 'OrderList'),
        },
      }}
      buttons={[
        { label: '返回首页', onPress: () => NavigationService.navigate('home') },
        { label: buttonTitle, onPress: openNextPage },
      ]}
      onBack={openNextPage}
    />
  );
}
