import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';

/** The meanings of one to five stars. */
export const satisfaction = ['非常不满意', '不满意', '一般般', '满意', '非常满意'];

interface Props {
  /** From 1 to 5, or 0 if nothing was chosen. Averages may have decimals. */
  value: number;
  /** Without it the stars are read-only. */
  onChange?: (value: number) => void;
  /** The texts below the stars; `null` for none. */
  labels?: string[] | null;
}

const orange = '#FF8F3C';

/** `filled` is the coloured part of the star. It is between 0 and 1 for averages. */
function Star({ size, filled }: { size: number; filled: number }) {
  const icon = (type: string) => <IconSvg type={type} width={size} height={size} />;
  if (filled <= 0 || filled >= 1)
    return icon(filled > 0 ? 'new_collet_icon' : 'new_no_collet_icon');
  return (
    <View>
      {icon('new_no_collet_icon')}
      <View style={[s.upa, s.top(0), s.left(0), s.uof, s.w(size * filled)]}>
        {icon('new_collet_icon')}
      </View>
    </View>
  );
}

export function Stars({ value, onChange, labels = onChange ? satisfaction : null }: Props) {
  return (
    <View
      role={onChange && 'radiogroup'}
      accessibilityLabel={`${value}星`}
      style={[s.udr, onChange && s.ujb]}
    >
      {satisfaction.map((level, index) => {
        const star = <Star size={onChange ? 28 : 18} filled={value - index} />;
        if (!onChange)
          return (
            <View key={level} style={s.mr(4)}>
              {star}
            </View>
          );
        return (
          <Button
            key={level}
            role="radio"
            aria-checked={value === index + 1}
            accessibilityLabel={labels?.[index] ?? level}
            onPress={() => onChange(index + 1)}
            style={[s.uf1, s.minh(44), s.uac, s.ujc]}
          >
            {star}
            {labels && (
              <Text
                style={[
                  s.mt(4),
                  s.fSize(11),
                  s.color(value === index + 1 ? orange : palette.muted),
                ]}
              >
                {labels[index]}
              </Text>
            )}
          </Button>
        );
      })}
    </View>
  );
}
