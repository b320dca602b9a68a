import { View } from 'react-native';
import {
  FocusAwareStatusBar,
  Image,
  palette,
  AtomicStyles as s,
  TerminalPage,
} from '../../ComponentLibrary';
import { useStoreState } from '../../core/store';
import banner from '../../images/home/tasks.png';

/** The task centre of staff who look after a region. */
export default function Task() {
  const barHeight = useStoreState(
    ({ userModel }) => userModel.iosheight || userModel.androidheight,
  );
  return (
    <View style={[s.uf1, s.bgColor(palette.page)]}>
      <FocusAwareStatusBar translucent barStyle="light-content" backgroundColor="transparent" />
      <Image source={banner} style={[s.upa, s.top(0), s.left(0), s.w100, s.h(54)]} />
      <View style={s.h_(barHeight)} />
      <TerminalPage path="task-center/external-index" scrollEnabled={false} />
    </View>
  );
}
