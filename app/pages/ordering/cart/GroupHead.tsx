/*
 * Draws the top of a group's card as a row of its own. The lines follow as separate rows, so only
 * the upper corners are rounded here, and the last LineCard rounds the lower ones.
 */
import { View } from 'react-native';
import { joined, palette, AtomicStyles as s, Text, Tick } from '../../../ComponentLibrary';
import type { Ticks } from '../../../components/screen/useTicks';
import type { CartRow, CartSection } from './records';

interface Props {
  group: CartSection;
  ticks: Ticks<CartRow>;
}

/** The supplier of the lines below, and a tick for all of them. */
export function GroupHead({ group: { lines }, ticks }: Props) {
  // Supplier and material group are read from the first line, as all lines of a group are expected
  // to share them. The group's tick is disabled if none of its lines can be ticked.
  const [first] = lines;
  const supplier = joined('-', first?.agentName, first?.orgName);
  return (
    <View
      style={[
        s.mlr(12),
        s.plr(12),
        s.radiusTL(12),
        s.radiusTR(12),
        s.udr,
        s.uac,
        s.bgColor('#fff'),
        s.bb(0.5),
        s.bdColor(palette.chip),
      ]}
    >
      <Tick
        rowName={first?.materialGroupName}
        on={ticks.allOf(lines)}
        disabled={!lines.some(ticks.canTick)}
        onPress={() => ticks.toggleAll(lines)}
      />
      <View style={[s.uf1, s.ptb(10)]}>
        <Text
          numberOfLines={1}
          style={[s.fSize(14), s.lh(20), s.fWeight('600'), s.color(palette.ink)]}
        >
          供应商：{supplier}
        </Text>
        <Text numberOfLines={1} style={[s.fSize(12), s.lh(17), s.color(palette.muted)]}>
          物料组：{first?.materialGroupName}
        </Text>
      </View>
    </View>
  );
}
