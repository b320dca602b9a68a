import type { ReportValues } from '../../api/records/figures';
import { FigureTiles, AtomicStyles as s, Table, Text } from '../../ComponentLibrary';
import { columnsOf } from './columns';

export const NoFigures = () => (
  <Text style={[s.ptb(24), s.fSize(13), s.color('#AAAAAA'), s.utxc]}>暂无数据</Text>
);

/** The rows of a report. A single row is shown as tiles, several as a table. */
export function ReportFigures({ rows }: { rows: ReportValues[] }) {
  const columns = columnsOf(rows);
  const [first, ...others] = rows;
  if (!first) return <NoFigures />;
  if (!others.length)
    return (
      <FigureTiles tiles={columns.map(({ title, value }) => ({ title, value: value(first) }))} />
    );
  return (
    <Table
      columns={columns}
      rows={rows}
      bold={({ name }) => name === '合计'}
      sideways={columns.length > 5}
      striped
    />
  );
}
