import { NavigationService, useParams } from '../../ComponentLibrary';
import { ResultPage } from '../../components/screen/ResultPage';

const home = () => NavigationService.navigate('home');

/** The result page after an application to share old stock. */
export default function Beyondresults() {
  const { data: answer } = useParams<'Beyondresults'>();
  return (
    <ResultPage
      title="提交成功"
      reason={answer?.msg}
      buttons={[
        { label: '返回首页', onPress: home },
        { label: '继续申请', onPress: () => NavigationService.navigate('Beyondinventory') },
      ]}
      onBack={home}
    />
  );
}
