import { type ReactNode, useState } from 'react';
import { View, type ViewStyle } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { copyText } from './copyText';
import { Fold } from './Fold';

interface FactOptions {
  /** Shown only then; without it always, with `otherwise` for what is missing. */
  when?: unknown;
  fallback?: string;
  copy?: boolean;
  /** Shares its line with the one beside it. */
  half?: boolean;
  /** Leads to what the value names. */
  open?: () => unknown;
  colour?: string;
}

/** A label and what stands behind it. */
export type Fact = [label: string, value: ReactNode, how?: FactOptions];

const shown = ([, , how]: Fact) => !how || !('when' in how) || how.when;

/** Only a wide colon keeps what follows at a distance. */
const apart = (label: string) => /[^：\s]$/.test(label) && s.mr(4);

/** Across a whole card the value stands apart from its label, which then needs no colon. */
const alone = (label: string) => label.replace(/\s*[:：]$/, '');

/** Long codes and addresses break, rather than run over their label. */
const breaking = { flexShrink: 1, minWidth: 0 };

/** A sum that breaks before its last digit reads as another one. What is longer is a code. */
const isFigure = (value: ReactNode) => /^-?￥?-?[\d,.]{1,16}$/.test(`${value}`);

/** As high as a thumb needs it, in a row that isn't. */
const reach = [s.ptb(10), s.mtb(-10)];

/** Two stand side by side, unless a sum needs more room. */
function widthOf(value: ReactNode, how?: FactOptions): ViewStyle {
  if (!how?.half) return { width: '100%' };
  return isFigure(value) ? { minWidth: '46%' } : { width: '46%' };
}

interface ValueProps {
  value: ReactNode;
  how?: FactOptions;
  small?: boolean;
}

function Value({ value, how = {}, small }: ValueProps) {
  const missing = value === undefined || value === null || value === '';
  const text = missing ? (how.fallback ?? '--') : value;
  if (typeof text === 'object') return <View style={s.uf1}>{text}</View>;
  const open = missing ? undefined : how.open;
  const colour = how.colour ?? (open ? palette.accent : palette.ink);
  const whole = isFigure(text);
  const said = (
    <Text
      selectable={!open}
      style={[
        !whole && breaking,
        ...(small ? [s.fSize(13), s.lh(18)] : [s.fSize(14), s.lh(20), s.utxr]),
        s.color(colour),
      ]}
    >
      {text}
    </Text>
  );
  return (
    <View style={[whole ? { flexGrow: 1 } : s.uf1, s.udr, s.uas, !small && s.uje]}>
      {open ? (
        <Button role="link" onPress={open} style={[breaking, reach]}>
          {said}
        </Button>
      ) : (
        said
      )}
      {how.copy && !missing && (
        <Button style={[s.pl(8), reach]} onPress={() => copyText(String(value))}>
          <Text style={[s.fSize(13), s.lh(20), s.color(palette.accent)]}>复制</Text>
        </Button>
      )}
    </View>
  );
}

interface Props {
  rows: Fact[];
  /** So many are in sight until the user asks for the others. */
  foldAfter?: number;
  /** What the others are called there. */
  restName?: string;
  /** In small print, each value right behind its label: on the cards of a list. */
  small?: boolean;
}

/** Rows of label and value. */
export function Facts({ rows, foldAfter, restName = '详情', small }: Props) {
  const [all, setAll] = useState(false);
  const told = rows.filter(shown);
  const more = foldAfter !== undefined && told.length > foldAfter;
  return (
    <View style={[s.udr, s.uWrap, s.ujb]}>
      {told.slice(0, all ? undefined : foldAfter).map(([label, value, how], place) => (
        <View
          key={`${place} ${label}`}
          style={[s.udr, small ? s.pt(4) : s.ptb(7), widthOf(value, how)]}
        >
          <Text
            style={
              small
                ? [apart(label), s.fSize(13), s.lh(18), s.color(palette.muted)]
                : [
                    s.minw(how?.half ? 0 : 72),
                    s.mr(12),
                    s.fSize(14),
                    s.lh(20),
                    s.color(palette.muted),
                  ]
            }
          >
            {small ? label : alone(label)}
          </Text>
          <Value value={value} how={how} small={small} />
        </View>
      ))}
      {more && (
        <View style={[s.w100, s.mb(-8)]}>
          <Fold
            open={all}
            more={`展开${restName}`}
            less={`收起${restName}`}
            onPress={() => setAll(!all)}
          />
        </View>
      )}
    </View>
  );
}
