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

/** A filter by period: up to today, and three months at most. Default: the last month. */
export const ledgerPeriod = (label: string) =>
  dateRange(label, 'startbizTime', 'endbizTime', {
    initial: lastMonth,
    calendar: () => ({
      max: dayjs(),
      refuse: ({ start, end }) =>
        end.isAfter(start.add(3, 'month'), 'day') ? '查询范围不能超过3个月，请重新选择' : undefined,
    }),
  });

/** "+3" for received pieces, "-3" for shipped ones. */
export function signedQuantity(quantity: Id = 0) {
  const pieces = Math.round(Math.abs(Number(quantity)));
  return Number(quantity) < 0 ? `-${pieces}` : `+${pieces}`;
}

/** Stored in the row, so that a card stays unfolded when the user scrolls away and back. */
export interface FoldableRow {
  unfolded?: boolean;
}

interface Props<Row> {
  row: Row;
  change: (changes: FoldableRow) => void;
  title: string;
  quantity?: Id;
  lines: (string | undefined)[];
  /** Hidden until the user unfolds the card. */
  more: Fact[];
}

/** A movement of the stock. */
export const LedgerCard = <Row extends FoldableRow>(props: Props<Row>) => {
  const { row, change, title, quantity, lines, more } = props;
  const { unfolded } = row;
  return (
    <Card
      title={title}
      right={signedQuantity(quantity)}
      rightColour={Number(quantity) < 0 ? palette.body : undefined}
      onPress={() => change({ unfolded: !unfolded })}
    >
      {lines.map((line, index) => line && <SmallPrintRow key={index} left={line} />)}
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
