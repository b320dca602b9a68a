import type { GroupPerformance } from '../../api/records/figures';
import type { TableColumn } from '../../components/screen/Table';

type Figure = Exclude<keyof GroupPerformance, 'materialGroupName'>;
type Performance = TableColumn<GroupPerformance>;

const grey = '#777777';
const blue = '#1890FF';

/** What is shown, as a number: colours follow it, so that 99.96 counts as the 100.0 that stands there. */
const rounded = (value?: number) => Number(Number(value).toFixed(1));

/** Nothing sold and nothing known look the same. */
const shown = (field: Figure, digits: number, unit: string) => (row: GroupPerformance) =>
  Number(row[field]) ? `${Number(row[field]).toFixed(digits)}${unit}` : '-';

export const amount = (title: string, digits = 0): Performance => ({
  title,
  value: shown('salesAmount', digits, ''),
});

export const sharePerformance = (title: string): Performance => ({
  title,
  value: shown('salesAmount', 1, '%'),
});

export const percent = (title: string, field: Figure): Performance => ({
  title,
  value: shown(field, 2, '%'),
  colour: grey,
});

export const completion: Performance = {
  title: '完成率',
  value: shown('completionRate', 1, '%'),
  colour({ completionRate }) {
    const rate = rounded(completionRate);
    if (rate >= 100) return '#FC5260';
    return rate < 80 ? blue : grey;
  },
};

export const yearOnYear = (title: string): Performance => ({
  title,
  value: shown('salesAmountYOY', 1, '%'),
  colour: ({ salesAmountYOY }) => (rounded(salesAmountYOY) < 0 ? blue : grey),
});
