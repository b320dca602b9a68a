import dayjs from 'dayjs';
import type { Id } from '../../api/records/common';
import {
  Card,
  dateRange,
  type Fact,
  Facts,
  IconSvg,
  lastMonth,
  palette,
  SmallPrintRow,
  AtomicStyles as s,
} from '../../ComponentLibrary';

/** Three months at most, up to today; at first the last one. */
export const ledgerPeriod = (label: string) =>
  dateRange(label, 'startbizTime', 'endbizTime', {
    initial: lastMonth,
    calendar: () => ({
      max: dayjs(),
      refuse: ({ start, end }) =>
        end.isAfter(start.add(3, 'month'), 'day') ? '查询范围不能超过3个月，请重新选择' : undefined,
    }),
  });

/** "+3" for what has come, "-3" for what has left. */
export function signed(quantity: Id = 0) {
  const pieces = Math.round(Math.abs(Number(quantity)));
  return Number(quantity) < 0 ? `-${pieces}` : `+${pieces}`;
}

/** Rows that the user has unfolded say so themselves, and stay as they are however far he scrolls. */
export interface Folded {
  unfolded?: boolean;
}

interface Props<Row> {
  row: Row;
  change: (changes: Folded) => void;
  title: string;
  quantity?: Id;
  lines: (string | undefined)[];
  /** Folded away at first. */
  more: Fact[];
}

/** One movement of the stock. */
export const LedgerCard = <Row extends Folded>(props: Props<Row>) => {
  const { row, change, title, quantity, lines, more } = props;
  const { unfolded } = row;
  return (
    <Card
      title={title}
      right={signed(quantity)}
      rightColour={Number(quantity) < 0 ? palette.body : undefined}
      onPress={() => change({ unfolded: !unfolded })}
    >
      {lines.map((line, place) => line && <SmallPrintRow key={place} left={line} />)}
      {unfolded && (
        <Facts small rows={more.map(([label, value]) => [label, value, { fallback: '' }])} />
      )}
      <IconSvg
        type={`new_iconshaixuan${unfolded ? 'Up' : 'Down'}`}
        width={12}
        height={12}
        newfill={palette.muted}
        style={[s.upa, s.right(12), s.bottom(14)]}
      />
    </Card>
  );
};
