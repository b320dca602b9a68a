/*
 * Builds the table columns for the performance of material groups, each with a title, a text and
 * in some cases a colour. The texts all come from `formatted`, and the colours that depend on a
 * value use `rounded`, so that colour and text agree.
 */
import type { GroupPerformance } from '../../api/records/figures';
import type { TableColumn } from '../../components/screen/Table';

type Figure = Exclude<keyof GroupPerformance, 'materialGroupName'>;
type Performance = TableColumn<GroupPerformance>;

const grey = '#777777';
const blue = '#1890FF';

/** Rounds like the text, so that 99.96 gets the colour of the 100.0 that is shown. */
const rounded = (value?: number) => Number(Number(value).toFixed(1));

/** Missing values and 0 are both shown as "-". */
const formatted = (field: Figure, digits: number, unit: string) => (row: GroupPerformance) =>
  Number(row[field]) ? `${Number(row[field]).toFixed(digits)}${unit}` : '-';

export const amount = (title: string, digits = 0): Performance => ({
  title,
  value: formatted('salesAmount', digits, ''),
});

export const sharePerformance = (title: string): Performance => ({
  title,
  value: formatted('salesAmount', 1, '%'),
});

export const percent = (title: string, field: Figure): Performance => ({
  title,
  value: formatted(field, 2, '%'),
  colour: grey,
});

export const completion: Performance = {
  title: '完成率',
  value: formatted('completionRate', 1, '%'),
  // 79.96 is rounded to 80 and stays grey, while 79.94 becomes 79.9 and turns blue. A missing rate
  // gives NaN, which fails both comparisons and ends up grey.
  colour({ completionRate }) {
    const rate = rounded(completionRate);
    if (rate >= 100) return '#FC5260';
    return rate < 80 ? blue : grey;
  },
};

export const yearOnYear = (title: string): Performance => ({
  title,
  value: formatted('salesAmountYOY', 1, '%'),
  // -0.04 is rounded to zero and stays grey, while -0.06 counts as -0.1 and turns blue.
  colour: ({ salesAmountYOY }) => (rounded(salesAmountYOY) < 0 ? blue : grey),
});
