/*
 * Shows one table component with coloured and bold rows, with sideways scrolling, without rows and
 * with a cell of its own. All the examples with content draw on the same few rows. A column names
 * a property or computes its cell from the row, so formatting stays in the columns and the rows
 * keep plain numbers.
 */
import { palette, AtomicStyles as s, Table, Text } from '../../../ComponentLibrary';
import { Section } from './Section';

/**
 * Includes a long name, a large number, a zero, a negative growth and a missing rate. The rate
 * column passes undefined on as it is, so the cell never reads "undefined%".
 */
const rows = [
  { name: '冰箱', sales: 1256, rate: 45.5, growth: 12 },
  { name: '洗衣机', sales: 98, rate: 8, growth: -3 },
  { name: '家用空调（含柜机挂机）', sales: 12345678, rate: 46.5, growth: 0 },
  { name: '热水器', sales: 0, rate: undefined, growth: 7 },
];

const months = Array.from({ length: 12 }, (_, month) => month + 1);

export const Tables = () => (
  <>
    <Section title="Striped, with colours and a bold row">
      <Table
        striped
        bold={({ name }) => name === '热水器'}
        rows={rows}
        columns={[
          { title: '品类', value: 'name', width: 1.5, align: 'left' },
          { title: '销量', value: 'sales', align: 'right' },
          { title: '占比', value: ({ rate }) => rate && `${rate}%`, align: 'right' },
          {
            title: '同比',
            // The cell becomes a text such as "-3%", so the colour below is decided from the
            // number in the row.
            value: ({ growth }) => `${growth}%`,
            align: 'right',
            // Only a fall is green: -3 gives green, while 0 and 12 both give red.
            colour: row => (row.growth < 0 ? '#00B42A' : '#F53F3F'),
          },
        ]}
      />
    </Section>
    <Section title="Scrolls sideways, with a fixed first column">
      <Table
        sideways
        striped
        rows={rows}
        columns={[
          { title: '品类', value: 'name', align: 'left' },
          ...months.map(month => ({
            title: `${month}月`,
            width: 72,
            align: 'right' as const,
            // Makes different figures for each month without more data: the first row shows 1256 ×
            // 4 = 5024 in April.
            value: (row: (typeof rows)[number]) => row.sales * month,
          })),
        ]}
      />
    </Section>
    <Section title="Empty, and with a custom cell">
      <Table
        rows={[]}
        columns={[
          { title: '序号', value: () => 1 },
          { title: '品类', value: 'x' },
        ]}
      />
      <Text style={s.h_(12)} />
      <Table
        rows={rows.slice(0, 1)}
        columns={[
          { title: '品类', value: 'name' },
          {
            title: '操作',
            // A cell may be an element instead of a text, and then it brings its own alignment and
            // colour.
            value: () => <Text style={[s.utxc, s.color(palette.accent)]}>查看</Text>,
          },
        ]}
      />
    </Section>
  </>
);
