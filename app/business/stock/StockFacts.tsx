import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { StockRow } from '../../api/records/stock';
import { badgesOf, type GoodsBadge } from '../../components/screen/badges';
import { tabularDigits } from '../../components/screen/figures';
import { BadgeTag } from '../../components/screen/ProductRow';
import { phrase } from '../../components/screen/phrases';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';

/** A label and its value. Notes without a value are left out. */
export type StockNote = [label: string, value?: string | number | false];

interface Props {
  stock: Partial<StockRow>;
  /** Default: the model. */
  name?: string;
  /** Called when the name is pressed. */
  onPress?: () => unknown;
  badges?: GoodsBadge[];
  /** Shown after the name. */
  grade?: string;
  counts?: StockNote[];
  notes: StockNote[];
  /** Shown on the right, beside the name. */
  right?: ReactNode;
}

/** "可用(12)"; the first count is highlighted. */
export const StockCounts = ({ of }: { of: StockNote[] }) => (
  <View style={[s.mt(4), s.udr, s.uWrap, { columnGap: 12, rowGap: 2 }]}>
    {of.map(([label, count], index) => (
      <Text
        key={label}
        style={[
          s.fSize(13),
          s.lh(19),
          s.color(index ? palette.body : palette.accent),
          s.fWeight(index ? '400' : '600'),
          tabularDigits,
        ]}
      >
        {phrase`${label}(${count})`}
      </Text>
    ))}
  </View>
);

const hasValue = ([, value]: StockNote) => value !== undefined && value !== '' && value !== false;

/** One row of the stock: which goods it contains, where they are, and how many. */
export function StockFacts(props: Props) {
  const { stock, name, onPress, badges = ['免运费'], grade, counts, notes, right } = props;
  const { zzprdmodel, model, productLabel } = stock;
  const Name = onPress ? Button : View;
  return (
    <View>
      <View style={[s.udr, s.uac]}>
        <View style={[s.uf1, s.udr, s.uac, s.uWrap]}>
          {badgesOf(productLabel, badges).map(badge => (
            <BadgeTag key={badge} badge={badge} />
          ))}
          <Name onPress={onPress} style={{ maxWidth: '100%' }}>
            <Text style={[s.fSize(15), s.lh(21), s.fWeight('600'), s.color(palette.ink)]}>
              {name ?? (zzprdmodel || model)}
            </Text>
          </Name>
          {!!grade && (
            <Text style={[s.ml(8), s.fSize(13), s.lh(21), s.color(palette.body)]}>{grade}</Text>
          )}
        </View>
        {right}
      </View>
      {counts && <StockCounts of={counts} />}
      <View style={[s.mt(2), s.udr, s.uWrap, { columnGap: 16, rowGap: 2 }]}>
        {notes.filter(hasValue).map(([label, value]) => (
          <Text
            key={`${label}${value}`}
            style={[s.fSize(12), s.lh(18), s.color(palette.muted), tabularDigits]}
          >
            {label}
            {`${value}`}
          </Text>
        ))}
      </View>
    </View>
  );
}
