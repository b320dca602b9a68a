import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';

export interface StepperLook {
  lined: boolean;
  row: StyleProp<ViewStyle>;
  field: StyleProp<TextStyle>;
  disabledText: string;
}

export const linedLook: StepperLook = {
  lined: true,
  row: [s.w(84), s.ba(1), s.bdColor('#EEEEEE')],
  field: [s.blr(1), s.bdColor('#EEEEEE')],
  disabledText: palette.ink,
};

export const softLook: StepperLook = {
  lined: false,
  row: s.w(86),
  field: [s.bgColor('#EDEFF2'), s.radiusA(4)],
  disabledText: '#CCCCCC',
};

interface StepProps {
  side: 'less' | 'more';
  look: StepperLook;
  /** The quantity has reached its minimum or maximum. */
  atEnd: boolean;
  disabled?: boolean;
  onPress: () => unknown;
}

const sides = {
  less: { label: '减少', sign: '一', size: 8, icon: 'subtractNew', room: [s.ml(-18), s.uae] },
  more: { label: '增加', sign: '+', size: 11, icon: 'addNew', room: [s.mr(-18), s.uas] },
};

/** The button is larger than it looks, so that it is easy to tap. */
export function StepButton({ side, look, atEnd, disabled, onPress }: StepProps) {
  const { label, sign, size, icon, room: areaStyle } = sides[side];
  const isDisabled = atEnd || disabled;
  const height = look.lined ? 21 : 24;
  return (
    <Button
      accessibilityLabel={label}
      disabled={isDisabled}
      onPress={onPress}
      style={[s.w(40), s.h(40), s.mtb((height - 40) / 2), s.ujc, areaStyle]}
    >
      <View
        style={[
          s.w(22),
          s.h(height),
          s.uac,
          s.ujc,
          look.lined && s.bgColor(atEnd ? '#EEE' : '#FFF'),
        ]}
      >
        {look.lined ? (
          <Text style={[s.fSize(size), s.color(atEnd ? '#AAA' : '#777')]}>{sign}</Text>
        ) : (
          <IconSvg
            type={icon}
            width={10}
            height={10}
            newfill={isDisabled ? '#CCCCCC' : palette.ink}
          />
        )}
      </View>
    </Button>
  );
}
