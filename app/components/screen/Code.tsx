import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { copyText } from './copyText';

/** The number of a record, with a button that copies it. */
export const Code = ({ children }: { children?: string }) =>
  !!children && (
    <View style={[s.udr, s.uac]}>
      <Text
        selectable
        style={[{ flexShrink: 1 }, s.fSize(15), s.lh(22), s.fWeight('600'), s.color(palette.ink)]}
      >
        {children}
      </Text>
      <Button
        accessibilityLabel={`复制${children}`}
        onPress={() => copyText(children)}
        style={[s.h(40), s.plr(8), s.mtb(-9), s.ujc]}
      >
        <Text
          style={[
            s.plr(6),
            s.radiusA(4),
            s.fSize(11),
            s.lh(18),
            s.color(palette.accent),
            s.bgColor('#E6F7F6'),
          ]}
        >
          复制
        </Text>
      </Button>
    </View>
  );
