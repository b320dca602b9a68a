import { withDecimals } from '../../business/cards/figures';
import { dayOf, palette, AtomicStyles as s, toNumber } from '../../ComponentLibrary';

/** The product categories of reports, by the back end's abbreviations. */
const categories = {
  ds: ['电视', '#5B8FF9'],
  jg: ['激光', '#9270CA'],
  bx: ['冰箱', '#18D1BC'],
  xyj: ['洗衣机', '#FAB81B'],
  lg: ['冷柜', '#78D3F8'],
  kt: ['空调', '#FF8A8A'],
} as const;

type Category = keyof typeof categories;

/** Monthly figures of each category, and their totals. */
export interface Series {
  months: string[];
  of: Partial<Record<Category, number[]>>;
  total: number[];
}

type Row = Record<string, unknown>;

/**
 * Reads the figures from a back end's monthly rows. `fieldOf` names the field of a category:
 * `category => `${category}Qty``. Categories without such a field are left out.
 */
export function seriesOf(
  rows: Row[],
  fieldOf: (category: Category | 'total') => string,
  monthField = 'date',
): Series {
  const column = (category: Category | 'total') =>
    rows.map(row => toNumber(row[fieldOf(category)]));
  const availableCategories = (Object.keys(categories) as Category[]).filter(category =>
    rows.some(row => fieldOf(category) in row),
  );
  return {
    months: rows.map(row => dayOf(`${row[monthField] ?? ''}`, 'YY-MM')),
    of: Object.fromEntries(availableCategories.map(category => [category, column(category)])),
    total: column('total'),
  };
}

const offsets: Record<number, number> = { 4: 39, 5: 44, 6: 49, 7: 59, 8: 64 };

/** The space for the value axis at the left, which depends on the longest total. */
export const leftOffset = (totals: number[]) =>
  offsets[Math.max(0, ...totals.map(total => String(Math.round(total)).length))] ?? 27;

interface Labels {
  /** Shown after each figure, for instance "万" or "台". */
  unit: string;
  /** The name of the line, for instance "总额". */
  line: string;
}

/** A bar for each month, which is divided into categories, and a line for the totals. */
export function categoryOption({ months, of, total }: Series, { unit, line }: Labels) {
  const entries = Object.entries(of) as [Category, number[]][];
  const rounded = (values: number[]) => values.map(value => Number(withDecimals(value, 2)));
  const names = [...entries.map(([category]) => categories[category][0]), line];
  const size = (points: number) => s.w(points).width as number;
  const smallText = { fontSize: size(10), color: palette.muted };
  return {
    animationDuration: 300,
    color: [...entries.map(([category]) => categories[category][1]), '#FC5260'],
    grid: { left: size(leftOffset(total)), right: 0, top: size(48), bottom: 24 },
    tooltip: { trigger: 'item', position: 'inside', formatter: `{a}: {c}${unit}` },
    legend: { data: names, top: 0, itemWidth: 8, itemHeight: 8, itemGap: 8, textStyle: smallText },
    xAxis: {
      type: 'category',
      data: months,
      axisTick: { alignWithLabel: true },
      axisLabel: smallText,
    },
    yAxis: { type: 'value', splitLine: { lineStyle: { type: 'dashed' } }, axisLabel: smallText },
    series: [
      ...entries.map(([category, values]) => ({
        name: categories[category][0],
        type: 'bar',
        stack: 'all',
        barMaxWidth: 32,
        data: rounded(values),
      })),
      {
        name: line,
        type: 'line',
        smooth: 0.3,
        symbol: 'emptyCircle',
        symbolSize: 7,
        label: { show: true, fontSize: size(10) },
        // If there isn't enough space for all labels, some are left out.
        labelLayout: { hideOverlap: true },
        data: rounded(total),
      },
    ],
  };
}
