/*
 * Draws one group as a single card: a head with the supplier, the material group and a tick for
 * the whole group, then the lines. It keeps no state; ticks come from the shared object, and
 * changes go to the callbacks together with the line they concern.
 */
import { View } from 'react-native';
import type { PricePolicy } from '../../../api/records/products';
import { AtomicStyles as s, Text, Tick } from '../../../components';
import type { Ticks } from '../../../components/screen/useTicks';
import { LineCard } from './LineCard';
import type { Group, Line } from './records';

interface Props {
  group: Group;
  ticks: Ticks<Line>;
  onQuantity: (line: Line, quantity: number) => void;
  /**
   * The place is handed on from the card of the line together with the policy.
   */
  onPolicy: (line: Line, policy?: PricePolicy, place?: number) => void;
  onRemove: (line: Line) => unknown;
}

/** What one supplier sells of one material group. */
export function GroupCard({ group, ticks, onQuantity, onPolicy, onRemove }: Props) {
  // Policies are looked up by product, not by line, so lines of the same product get the same
  // list.
  const { lines, policies } = group;
  // The head takes its texts from the first line, which relies on the lines of a group sharing
  // them. In an empty group it is undefined, hence the optional chaining.
  const [first] = lines;
  // Filtering first avoids a stray hyphen: 宏远 and 澜岳冰箱 give 宏远-澜岳冰箱, while a missing agent leaves
  // just 澜岳冰箱.
  const supplier = [first?.agentName, first?.orgName].filter(Boolean).join('-');
  return (
    <View style={[s.mlr(12), s.mb(12), s.radiusA(12), s.uof, s.bgColor('#fff')]}>
      <View style={[s.udr, s.uac, s.pl(12), s.pr(12), s.bb(0.5), s.bdColor('#F2F3F5')]}>
        <Tick
          row={first?.materialGroupName}
          on={ticks.allOf(lines)}
          disabled={!lines.some(ticks.can)}
          onPress={() => ticks.toggleAll(lines)}
        />
        <View style={[s.uf1, s.ptb(10)]}>
          <Text
            numberOfLines={1}
            style={[s.fSize(14), s.lh(20), s.fWeight('600'), s.color('#262626')]}
          >
            供应商：{supplier}
          </Text>
          <Text numberOfLines={1} style={[s.fSize(12), s.lh(17), s.color('#86909C')]}>
            物料组：{first?.materialGroupName}
          </Text>
        </View>
      </View>
      {lines.map(line => (
        <LineCard
          key={line.id}
          line={line}
          policies={policies[line.productId]}
          ticked={ticks.has(line)}
          tickable={ticks.can(line)}
          onTick={() => ticks.toggle(line)}
          onQuantity={quantity => onQuantity(line, quantity)}
          onPolicy={(policy, place) => onPolicy(line, policy, place)}
          onRemove={() => onRemove(line)}
        />
      ))}
    </View>
  );
}
