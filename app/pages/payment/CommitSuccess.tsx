import { NavigationService } from '../../ComponentLibrary';
import { ResultPage } from '../../components/screen/ResultPage';

/** The result of joining an activity that needs no deposit. */
export default function CommitSuccess() {
  const openParticipations = () => NavigationService.navigate('MyRushPurchase');
  const openActivities = () => NavigationService.leaveFor('Activity');
  return (
    <ResultPage
      title="提交成功"
      record={{ link: { label: '点击查看我参与的活动', onPress: openParticipations } }}
      buttons={[
        { label: '继续抢', onPress: openActivities },
        { label: '去转单', onPress: openParticipations },
      ]}
      onBack={openActivities}
    />
  );
}
