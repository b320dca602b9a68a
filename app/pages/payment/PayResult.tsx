import { NavigationService, useParams } from '../../ComponentLibrary';
import { ResultPage } from '../../components/screen/ResultPage';

/** The result of paying fee documents from their list. */
export default function PayResult() {
  const { success, reason } = useParams<'PayResult'>();
  return (
    <ResultPage
      title={success ? '支付成功' : '支付失败，请重新支付'}
      reason={reason}
      status={success ? 'paid' : 'failed'}
      buttons={[
        { label: '返回首页', onPress: () => NavigationService.navigate('home') },
        { label: '查看订单', onPress: () => NavigationService.navigate('ServiceChargeList') },
      ]}
      onBack={NavigationService.goBack}
    />
  );
}
