import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { copyText } from './copyText';

interface How {
  /** Shown only then; without it always, with `otherwise` for what is missing. */
  when?: unknown;
  otherwise?: string;
  copy?: boolean;
  /** Leads to what the value names. */
  open?: () => unknown;
  colour?: string;
}

/** A label and what stands behind it. */
export type Fact = [label: string, value: ReactNode, how?: How];

const shown = ([, , how]: Fact) => !how || !('when' in how) || how.when;

/** Long codes and addresses break, rather than run over their label. */
const breaking = { flexShrink: 1, minWidth: 0 };

const teal = '#00AAA6';

/** As high as a thumb needs it, in a row that isn't. */
const reach = [s.ptb(10), s.mtb(-10)];

function Value({ value, how = {} }: { value: ReactNode; how?: How }) {
  const missing = value === undefined || value === null || value === '';
  const text = missing ? (how.otherwise ?? '--') : value;
  if (typeof text === 'object') return <View style={s.uf1}>{text}</View>;
  const open = missing ? undefined : how.open;
  const colour = how.colour ?? (open ? teal : '#262626');
  const said = (
    <Text selectable={!open} style={[breaking, s.fSize(14), s.lh(20), s.utxr, s.color(colour)]}>
      {text}
    </Text>
  );
  return (
    <View style={[s.uf1, s.udr, s.uje, s.uas]}>
      {open ? (
        <Button role="link" onPress={open} style={[breaking, reach]}>
          {said}
        </Button>
      ) : (
        said
      )}
      {how.copy && !missing && (
        <Button style={[s.pl(8), reach]} onPress={() => copyText(String(value))}>
          <Text style={[s.fSize(13), s.lh(20), s.color(teal)]}>复制</Text>
        </Button>
      )}
    </View>
  );
}

/** Rows of label and value. */
export const Facts = ({ rows }: { rows: Fact[] }) => (
  <>
    {rows.filter(shown).map(([label, value, how], place) => (
      <View key={`${place} ${label}`} style={[s.udr, s.ptb(7)]}>
        <Text style={[s.minw(72), s.mr(12), s.fSize(14), s.lh(20), s.color('#86909C')]}>
          {label}
        </Text>
        <Value value={value} how={how} />
      </View>
    ))}
  </>
);
