/*
 * Draws a field's options as chips that can be pressed. It holds no state: the caller decides
 * which option is chosen and what a press does. `look.columns` selects the layout, either chips
 * that wrap one after the other or rows of equal cells.
 */
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { columns } from './columns';
import type { FilterOption } from './fields';
import type { DrawerLook } from './look';

interface Props {
  options: FilterOption[];
  isChosen: (option: FilterOption) => boolean;
  onPress: (option: FilterOption) => void;
  look: DrawerLook;
  /** Options per row. Default: as many as the longest name allows. */
  perRow?: number;
  role?: 'checkbox' | 'radio';
}

interface ChipProps {
  name: string;
  chosen: boolean;
  onPress: () => void;
  look: DrawerLook;
  role: 'checkbox' | 'radio';
}

/** The space between the rows also takes taps, because a chip is too small for a thumb. */
const Chip = ({ name, chosen, onPress, look, role }: ChipProps) => (
  <Button
    role={role}
    aria-checked={chosen}
    style={[s.ptb(4), look.columns && s.uf1]}
    onPress={onPress}
  >
    <View
      style={[
        s.minh(32),
        { flexGrow: 1 },
        s.radiusA(16),
        s.plr(look.columns ? 4 : 10),
        s.uac,
        s.ujc,
        s.ba(0.5),
        chosen
          ? [s.bgColor(look.chosen.ground), s.bdColor(look.chosen.line)]
          : [s.bgColor('#F7F7F7'), s.bdColor('#F7F7F7')],
      ]}
    >
      <Text
        numberOfLines={2}
        style={[
          s.fSize(12),
          s.utxc,
          chosen ? [s.color(look.chosen.text), s.fWeight('500')] : s.color(palette.ink),
        ]}
      >
        {name}
      </Text>
    </View>
  </Button>
);

/**
 * The last row may be shorter: 7 items at size 3 give ceil(7 / 3) = 3 rows, with 3, 3 and 1 items.
 * An empty list gives no rows. `size` must be at least 1.
 */
const toRows = <T,>(items: T[], size: number) =>
  Array.from({ length: Math.ceil(items.length / size) }, (_, row) =>
    items.slice(row * size, (row + 1) * size),
  );

/** A field's options as chips, in equal columns or one after the other. */
export function Chips({ options, isChosen, onPress, look, perRow, role = 'checkbox' }: Props) {
  const chip = (option: FilterOption) => (
    <Chip
      name={option.name}
      chosen={isChosen(option)}
      onPress={() => onPress(option)}
      look={look}
      role={role}
    />
  );
  // Each chip is as wide as its name here. The rows need no gap, since the chips bring their own
  // padding.
  if (!look.columns) {
    return (
      <View style={[s.udr, s.uWrap]}>
        {options.map(option => (
          <View key={option.key} style={s.mr(10)}>
            {chip(option)}
          </View>
        ))}
      </View>
    );
  }
  // A given `perRow` wins over the computed number. Each row gets `size` cells even if it has
  // fewer options: one option left over at size 3 is followed by two empty cells, so its chip
  // isn't stretched across the row. An option without a name leaves its cell blank too.
  const size = perRow ?? columns(options);
  return toRows(options, size).map(row => (
    <View key={row[0]?.key} style={[s.udr, { gap: 8 }]}>
      {Array.from({ length: size }, (_, index) => (
        <View key={index} style={s.uf1}>
          {row[index]?.name ? chip(row[index]) : null}
        </View>
      ))}
    </View>
  ));
}
