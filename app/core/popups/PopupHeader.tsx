import { View } from 'react-native';
import { AtomicStyles as s } from '../AtomicStyles';
import { Button } from '../controls/Button';
import { IconSvg } from '../controls/IconSvg';
import { Text } from '../controls/Text';
import { palette } from '../palette';

export const CloseMark = ({ onPress }: { onPress?: () => void }) => (
  <Button
    accessibilityLabel="关闭"
    onPress={onPress}
    style={[s.upa, s.right(0), s.top(0), s.w(44), s.h(44), s.uac, s.ujc]}
  >
    <IconSvg type="maskClose" width={13} height={13} newfill={palette.ink} />
  </Button>
);

interface Props {
  title?: string;
  onClose?: () => void;
}

export const PopupHeader = ({ title, onClose }: Props) => (
  <View style={[s.pt(18), s.pb(8), s.plr(44)]}>
    <Text
      role="heading"
      style={[s.fSize(18), s.lh(24), s.color(palette.ink), s.fWeight('600'), s.utxc]}
    >
      {title}
    </Text>
    {onClose && <CloseMark onPress={onClose} />}
  </View>
);
