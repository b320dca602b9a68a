/*
 * Shows a centred message over a mask with a single wide button. The caller owns `visible`:
 * pressing the button only calls `closeMask`, which has to set it to false. The mask itself gets
 * no close handler.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { View } from 'react-native';
import { AtomicStyles as s } from '../core/AtomicStyles';
import { Button } from '../core/controls/Button';
import { Text } from '../core/controls/Text';
import { Mask } from '../core/popups/Mask';

interface Props {
  visible: boolean;
  message?: string;
  /**
   * If it is omitted, the button still shows but pressing it has no effect.
   */
  closeMask?: () => void;
}

/**
 * A message that only its button closes.
 * @deprecated Use `notice`.
 */
export const GotItMask = ({ visible, message, closeMask }: Props) => (
  <Mask visible={visible} usepopup>
    <View style={[s.w(303), s.radiusA(12), s.uof, s.bgColor('#fff')]}>
      <Text
        style={[
          s.fSize(16),
          s.lh(22),
          s.color('#1D2129'),
          s.fWeight('500'),
          s.utxc,
          s.mtb(36),
          s.mlr(24),
        ]}
      >
        {message}
      </Text>
      <Button onPress={closeMask} style={[s.radiusA(20), s.mlr(24), s.mb(24)]}>
        <LinearGradient
          colors={['#5EDFD6', '#22BBB3']}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={[s.h(40), s.uac, s.ujc]}
        >
          <Text style={[s.fSize(16), s.color('#fff'), s.fWeight('500')]}>知道了</Text>
        </LinearGradient>
      </Button>
    </View>
  </Mask>
);
