import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { tabularDigits } from './figures';

export interface TableColumn<Row> {
  title: string;
  /** A field of the row, or a function that returns the content. */
  value: (keyof Row & string) | ((row: Row, index: number) => ReactNode);
  /** The share of the width, or the width in points if the table scrolls sideways. */
  width?: number;
  colour?: string | ((row: Row) => string | undefined);
  align?: 'left' | 'center' | 'right';
}

interface Props<Row> {
  columns: TableColumn<Row>[];
  rows: Row[];
  striped?: boolean;
  bold?: (row: Row) => unknown;
  /** Scrolls sideways. The first column stays in place. */
  sideways?: boolean;
}

const alignments = { left: s.utxl, center: s.utxc, right: s.utxr };

function cellContent<Row>({ value }: TableColumn<Row>, row: Row, index: number): ReactNode {
  const content = typeof value === 'function' ? value(row, index) : (row[value] as ReactNode);
  return content === undefined || content === null || content === '' ? '--' : content;
}

const colourOf = <Row,>({ colour }: TableColumn<Row>, row: Row) =>
  (typeof colour === 'function' ? colour(row) : colour) ?? palette.ink;

interface CellProps<Row> {
  column: TableColumn<Row>;
  /** All rows have the same height, so that the first column matches the others. */
  hasFixedHeight?: boolean;
  head?: boolean;
  bold?: boolean;
  colour: string;
  children: ReactNode;
}

function Cell<Row>({ column, hasFixedHeight, head, bold, colour, children }: CellProps<Row>) {
  const { width = hasFixedHeight ? 88 : 1, align = 'center' } = column;
  const sizeStyle = [s.plr(6), hasFixedHeight ? s.w(width) : s.uf(width)];
  if (typeof children === 'object') return <View style={sizeStyle}>{children}</View>;
  return (
    <Text
      numberOfLines={hasFixedHeight ? 2 : undefined}
      style={[
        sizeStyle,
        !hasFixedHeight && s.ptb(6),
        s.fSize(head ? 12 : 13),
        s.lh(17),
        s.color(colour),
        bold && s.fWeight('600'),
        alignments[align],
        tabularDigits,
      ]}
    >
      {children}
    </Text>
  );
}

interface LineProps<Row> {
  columns: TableColumn<Row>[];
  hasFixedHeight?: boolean;
}

const rowStyle = (hasFixedHeight?: boolean) => [
  ...[s.udr, s.uac, s.bb(0.5), s.bdColor('#F0F1F2')],
  hasFixedHeight ? s.h(44) : s.minh(40),
];

/** The header for a long list whose rows are `TableRow`s. */
export const TableHead = <Row,>({ columns, hasFixedHeight }: LineProps<Row>) => (
  <View style={[rowStyle(hasFixedHeight), s.bgColor(palette.panel)]}>
    {columns.map((column, index) => (
      <Cell key={index} column={column} hasFixedHeight={hasFixedHeight} head colour={palette.muted}>
        {column.title}
      </Cell>
    ))}
  </View>
);

interface RowProps<Row> extends LineProps<Row>, Pick<Props<Row>, 'striped' | 'bold'> {
  row: Row;
  index: number;
}

export const TableRow = <Row,>({
  columns,
  hasFixedHeight,
  striped,
  bold,
  row,
  index,
}: RowProps<Row>) => (
  <View style={[rowStyle(hasFixedHeight), s.bgColor(striped && index % 2 ? '#FAFBFC' : '#fff')]}>
    {columns.map((column, columnIndex) => (
      <Cell
        key={columnIndex}
        column={column}
        hasFixedHeight={hasFixedHeight}
        bold={!!bold?.(row)}
        colour={colourOf(column, row)}
      >
        {cellContent(column, row, index)}
      </Cell>
    ))}
  </View>
);

const TablePart = <Row,>({ rows, ...line }: Props<Row> & { hasFixedHeight?: boolean }) => (
  <View>
    <TableHead {...line} />
    {rows.map((row, index) => (
      <TableRow key={index} {...line} row={row} index={index} />
    ))}
  </View>
);

export function Table<Row>(props: Props<Row>) {
  const { columns, rows, sideways } = props;
  const [first, ...others] = columns;
  return (
    <View style={[s.radiusA(8), s.uof, s.ba(0.5), s.bdColor('#F0F1F2')]}>
      {sideways && first ? (
        <View style={s.udr}>
          <TablePart {...props} columns={[first]} hasFixedHeight />
          <ScrollView horizontal style={[s.uf1, s.bl(0.5), s.bdColor('#F0F1F2')]}>
            <TablePart {...props} columns={others} hasFixedHeight />
          </ScrollView>
        </View>
      ) : (
        <TablePart {...props} />
      )}
      {!rows.length && (
        <Text style={[s.pa(20), s.utxc, s.fSize(13), s.color('#AAA')]}>暂无数据</Text>
      )}
    </View>
  );
}
