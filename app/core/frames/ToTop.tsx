import { View } from 'react-native';
import { AtomicStyles as s } from '../AtomicStyles';
import { FloatingButton } from './FloatingButton';

/** A button over a long page that leads back to the top. */
export const ToTop = ({ onPress }: { onPress: () => void }) => (
  <View style={[s.upa, s.right(12), s.bottom(15)]}>
    <FloatingButton icon="new_back_top_icon" label="顶部" onPress={onPress} />
  </View>
);

/** Space at the end of the content, so that floating buttons don't cover the last row. */
export const toTopSpace = s.pb(72);
