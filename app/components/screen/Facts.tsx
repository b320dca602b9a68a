import { type ReactNode, useState } from 'react';
import { View, type ViewStyle } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { copyText } from './copyText';
import { Fold } from './Fold';

interface FactOptions {
  /** Whether the row is shown. Default: always. */
  when?: unknown;
  /** Shown for a missing value. Default: "--". */
  fallback?: string;
  /** Adds a button that copies the value. */
  copy?: boolean;
  /** Takes half of the width, beside the next row. */
  half?: boolean;
  /** Makes the value a link. */
  open?: () => unknown;
  colour?: string;
}

export type Fact = [label: string, value: ReactNode, options?: FactOptions];

const isShown = ([, , options]: Fact) => !options || !('when' in options) || options.when;

/** A full-width colon contains its own space. Other labels need one. */
const labelMargin = (label: string) => /[^：\s]$/.test(label) && s.mr(4);

/** In rows over the whole card, the value is at the other end, and the label needs no colon. */
const withoutColon = (label: string) => label.replace(/\s*[:：]$/, '');

/** Long codes and addresses wrap, instead of covering their label. */
const wrapping = { flexShrink: 1, minWidth: 0 };

/** An amount doesn't wrap, because a part of it would look like another amount. Longer numbers are codes. */
const isAmount = (value: ReactNode) => /^-?￥?-?[\d,.]{1,16}元?$/.test(`${value}`);

/** Enlarges the touch area, but not the row. */
const touchArea = [s.ptb(10), s.mtb(-10)];

/** Two rows fit side by side, unless an amount needs more width. */
function widthOf(value: ReactNode, options?: FactOptions): ViewStyle {
  if (!options?.half) return { width: '100%' };
  return isAmount(value) ? { minWidth: '46%' } : { width: '46%' };
}

interface ValueProps {
  value: ReactNode;
  options?: FactOptions;
  small?: boolean;
}

function Value({ value, options = {}, small }: ValueProps) {
  const isMissing = value === undefined || value === null || value === '';
  const text = isMissing ? (options.fallback ?? '--') : value;
  if (typeof text === 'object') return <View style={s.uf1}>{text}</View>;
  const open = isMissing ? undefined : options.open;
  const colour = options.colour ?? (open ? palette.accent : palette.ink);
  const isWhole = isAmount(text);
  const content = (
    <Text
      selectable={!open}
      style={[
        !isWhole && wrapping,
        ...(small ? [s.fSize(13), s.lh(18)] : [s.fSize(14), s.lh(20), s.utxr]),
        s.color(colour),
      ]}
    >
      {text}
    </Text>
  );
  return (
    <View style={[isWhole ? { flexGrow: 1 } : s.uf1, s.udr, s.uas, !small && s.uje]}>
      {open ? (
        <Button role="link" onPress={open} style={[wrapping, touchArea]}>
          {content}
        </Button>
      ) : (
        content
      )}
      {options.copy && !isMissing && (
        <Button style={[s.pl(8), touchArea]} onPress={() => copyText(String(value))}>
          <Text style={[s.fSize(13), s.lh(20), s.color(palette.accent)]}>复制</Text>
        </Button>
      )}
    </View>
  );
}

interface Props {
  rows: Fact[];
  /** How many rows are shown at first. Default: all. */
  foldAfter?: number;
  /** What the hidden rows are called on the button that shows them. */
  restName?: string;
  /** Small print with the value right after its label, for cards in lists. */
  small?: boolean;
}

export function Facts({ rows, foldAfter, restName = '详情', small }: Props) {
  const [showsAll, setShowsAll] = useState(false);
  const shownRows = rows.filter(isShown);
  const isFoldable = foldAfter !== undefined && shownRows.length > foldAfter;
  return (
    <View style={[s.udr, s.uWrap, s.ujb]}>
      {shownRows
        .slice(0, showsAll ? undefined : foldAfter)
        .map(([label, value, options], index) => (
          <View
            key={`${index} ${label}`}
            style={[s.udr, small ? s.pt(4) : s.ptb(7), widthOf(value, options)]}
          >
            <Text
              style={
                small
                  ? [labelMargin(label), s.fSize(13), s.lh(18), s.color(palette.muted)]
                  : [
                      s.minw(options?.half ? 0 : 72),
                      s.mr(12),
                      s.fSize(14),
                      s.lh(20),
                      s.color(palette.muted),
                    ]
              }
            >
              {small ? label : withoutColon(label)}
            </Text>
            <Value value={value} options={options} small={small} />
          </View>
        ))}
      {isFoldable && (
        <View style={[s.w100, s.mb(-8)]}>
          <Fold
            open={showsAll}
            more={`展开${restName}`}
            less={`收起${restName}`}
            onPress={() => setShowsAll(!showsAll)}
          />
        </View>
      )}
    </View>
  );
}
