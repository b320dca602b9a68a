import { View } from 'react-native';
import { AtomicStyles as s } from '../AtomicStyles';
import { FloatingButton } from './FloatingButton';

/** Over the end of a long page that has been scrolled down. */
export const ToTop = ({ onPress }: { onPress: () => void }) => (
  <View style={[s.upa, s.right(12), s.bottom(15)]}>
    <FloatingButton icon="new_back_top_icon" label="顶部" onPress={onPress} />
  </View>
);

/** Below what scrolls, so that its last row comes out from under what floats over the page. */
export const toTopSpace = s.pb(72);
