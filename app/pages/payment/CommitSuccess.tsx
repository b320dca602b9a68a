import { NavigationService } from '../../ComponentLibrary';
import { ResultPage } from '../../components/screen/ResultPage';

/** A dealer takes part in an activity for which no deposit is due. */
export default function CommitSuccess() {
  const look = () => NavigationService.navigate('MyRushPurchase');
  const goOn = () => NavigationService.leaveFor('Activity');
  return (
    <ResultPage
      title="提交成功"
      filed={{ look: { label: '点击查看我参与的活动', onPress: look } }}
      buttons={[
        { label: '继续抢', onPress: goOn },
        { label: '去转单', onPress: look },
      ]}
      onBack={goOn}
    />
  );
}
