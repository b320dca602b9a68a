import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { tabularDigits } from './figures';

export interface TableColumn<Row> {
  title: string;
  /** The field that it shows, or what it makes of the row. */
  value: (keyof Row & string) | ((row: Row, index: number) => ReactNode);
  /** Its share of the width; in a table that scrolls sideways, points. */
  width?: number;
  colour?: string | ((row: Row) => string | undefined);
  align?: 'left' | 'center' | 'right';
}

interface Props<Row> {
  columns: TableColumn<Row>[];
  rows: Row[];
  /** Every second row on a tinted ground. */
  striped?: boolean;
  /** Rows that stand out: what the others come to. */
  bold?: (row: Row) => unknown;
  /** Wider than the page: scrolls, while the first column stays. */
  sideways?: boolean;
}

const texts = { left: s.utxl, center: s.utxc, right: s.utxr };

function cell<Row>({ value }: TableColumn<Row>, row: Row, index: number): ReactNode {
  const content = typeof value === 'function' ? value(row, index) : (row[value] as ReactNode);
  return content === undefined || content === null || content === '' ? '--' : content;
}

const colourOf = <Row,>({ colour }: TableColumn<Row>, row: Row) =>
  (typeof colour === 'function' ? colour(row) : colour) ?? palette.ink;

interface CellProps<Row> {
  column: TableColumn<Row>;
  /** Of a table whose cells all have one height, so that the standing column fits its rows. */
  even?: boolean;
  head?: boolean;
  bold?: boolean;
  colour: string;
  children: ReactNode;
}

function Cell<Row>({ column, even, head, bold, colour, children }: CellProps<Row>) {
  const { width = even ? 88 : 1, align = 'center' } = column;
  const place = [s.plr(6), even ? s.w(width) : s.uf(width)];
  if (typeof children === 'object') return <View style={place}>{children}</View>;
  return (
    <Text
      numberOfLines={even ? 2 : undefined}
      style={[
        place,
        !even && s.ptb(6),
        s.fSize(head ? 12 : 13),
        s.lh(17),
        s.color(colour),
        bold && s.fWeight('600'),
        texts[align],
        tabularDigits,
      ]}
    >
      {children}
    </Text>
  );
}

interface LineProps<Row> {
  columns: TableColumn<Row>[];
  even?: boolean;
}

const lineOf = (even?: boolean) => [
  ...[s.udr, s.uac, s.bb(0.5), s.bdColor('#F0F1F2')],
  even ? s.h(44) : s.minh(40),
];

/** Above the rows of a long list, which are a `TableRow` each. */
export const TableHead = <Row,>({ columns, even }: LineProps<Row>) => (
  <View style={[lineOf(even), s.bgColor(palette.panel)]}>
    {columns.map((column, at) => (
      <Cell key={at} column={column} even={even} head colour={palette.muted}>
        {column.title}
      </Cell>
    ))}
  </View>
);

interface RowProps<Row> extends LineProps<Row>, Pick<Props<Row>, 'striped' | 'bold'> {
  row: Row;
  index: number;
}

export const TableRow = <Row,>({ columns, even, striped, bold, row, index }: RowProps<Row>) => (
  <View style={[lineOf(even), s.bgColor(striped && index % 2 ? '#FAFBFC' : '#fff')]}>
    {columns.map((column, at) => (
      <Cell
        key={at}
        column={column}
        even={even}
        bold={!!bold?.(row)}
        colour={colourOf(column, row)}
      >
        {cell(column, row, index)}
      </Cell>
    ))}
  </View>
);

const Part = <Row,>({ rows, ...line }: Props<Row> & { even?: boolean }) => (
  <View>
    <TableHead {...line} />
    {rows.map((row, index) => (
      <TableRow key={index} {...line} row={row} index={index} />
    ))}
  </View>
);

/** Figures side by side. */
export function Table<Row>(props: Props<Row>) {
  const { columns, rows, sideways } = props;
  const [first, ...others] = columns;
  return (
    <View style={[s.radiusA(8), s.uof, s.ba(0.5), s.bdColor('#F0F1F2')]}>
      {sideways && first ? (
        <View style={s.udr}>
          <Part {...props} columns={[first]} even />
          <ScrollView horizontal style={[s.uf1, s.bl(0.5), s.bdColor('#F0F1F2')]}>
            <Part {...props} columns={others} even />
          </ScrollView>
        </View>
      ) : (
        <Part {...props} />
      )}
      {!rows.length && (
        <Text style={[s.pa(20), s.utxc, s.fSize(13), s.color('#AAA')]}>暂无数据</Text>
      )}
    </View>
  );
}
