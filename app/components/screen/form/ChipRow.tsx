import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { Option } from '../../../api/options';
import { AtomicStyles as s } from '../../../core/AtomicStyles';
import { Button } from '../../../core/controls/Button';
import { Text } from '../../../core/controls/Text';
import { palette } from '../../../core/palette';

interface ChipProps {
  name: string;
  on?: boolean;
  role?: 'radio' | 'checkbox' | 'button';
  onPress: () => unknown;
}

export const Chip = ({ name, on, role, onPress }: ChipProps) => (
  <Button
    role={role}
    aria-checked={on}
    onPress={onPress}
    style={[
      s.minh(32),
      s.plr(14),
      s.ujc,
      s.radiusA(16),
      s.ba(1),
      s.bdColor(on ? palette.accent : palette.chip),
      s.bgColor(on ? '#ECF8F8' : palette.chip),
    ]}
  >
    <Text style={[s.fSize(13), s.color(on ? palette.accent : palette.ink)]}>{name}</Text>
  </Button>
);

type Key = Option['key'];

interface Props<O> {
  /** For screen readers: what the chips are for. */
  label: string;
  options: O[];
  /** A list if several can be chosen. */
  chosen?: Key | Key[];
  onPick: (option: O) => unknown;
  /** After the last chip. */
  children?: ReactNode;
}

/** All options side by side, for short lists. */
export function ChipRow<O extends Pick<Option, 'key' | 'name'>>(props: Props<O>) {
  const { label, options, chosen, onPick, children } = props;
  const isMultiple = Array.isArray(chosen);
  const keys = [chosen].flat().map(String);
  return (
    <View
      accessibilityRole={isMultiple ? undefined : 'radiogroup'}
      accessibilityLabel={label}
      style={[s.udr, s.uWrap, { gap: 8 }]}
    >
      {options.map(option => (
        <Chip
          key={option.key}
          name={option.name}
          role={isMultiple ? 'checkbox' : 'radio'}
          on={keys.includes(String(option.key))}
          onPress={() => onPick(option)}
        />
      ))}
      {children}
    </View>
  );
}
