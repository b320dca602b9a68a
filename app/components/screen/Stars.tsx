import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';

/** What the stars mean, the worst first. */
export const satisfaction = ['非常不满意', '不满意', '一般般', '满意', '非常满意'];

interface Props {
  /** From 1 to 5, in halves where it is an average; 0 while nothing was chosen. */
  value: number;
  /** Without it the stars only show. */
  onChange?: (value: number) => void;
  /** Under each star; `null` for none. */
  labels?: string[] | null;
}

const orange = '#FF8F3C';

/** Averages fill a star in part. */
function Star({ size, full }: { size: number; full: number }) {
  const icon = (type: string) => <IconSvg type={type} width={size} height={size} />;
  if (full <= 0 || full >= 1) return icon(full > 0 ? 'new_collet_icon' : 'new_no_collet_icon');
  return (
    <View>
      {icon('new_no_collet_icon')}
      <View style={[s.upa, s.top(0), s.left(0), s.uof, s.w(size * full)]}>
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
        const star = <Star size={onChange ? 28 : 18} full={value - index} />;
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
