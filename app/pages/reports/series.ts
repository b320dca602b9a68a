import { fixed } from '../../business/cards/figures';
import { dayOf, number, palette, AtomicStyles as s } from '../../ComponentLibrary';

/** The goods by which reports tell sales apart, by the back end's short names. */
const categories = {
  ds: ['电视', '#5B8FF9'],
  jg: ['激光', '#9270CA'],
  bx: ['冰箱', '#18D1BC'],
  xyj: ['洗衣机', '#FAB81B'],
  lg: ['冷柜', '#78D3F8'],
  kt: ['空调', '#FF8A8A'],
} as const;

type Category = keyof typeof categories;

/** Figures month by month: those of each category, and all together. */
export interface Series {
  months: string[];
  of: Partial<Record<Category, number[]>>;
  total: number[];
}

type Row = Record<string, unknown>;

/**
 * The columns of a back end's monthly rows, named by `field`: `of => `${of}Qty``. A category that has
 * no column is not drawn.
 */
export function seriesOf(
  rows: Row[],
  field: (of: Category | 'total') => string,
  month = 'date',
): Series {
  const column = (of: Category | 'total') => rows.map(row => number(row[field(of)]));
  const known = (Object.keys(categories) as Category[]).filter(of =>
    rows.some(row => field(of) in row),
  );
  return {
    months: rows.map(row => dayOf(`${row[month] ?? ''}`, 'YY-MM')),
    of: Object.fromEntries(known.map(of => [of, column(of)])),
    total: column('total'),
  };
}

const offsets: Record<number, number> = { 4: 39, 5: 44, 6: 49, 7: 59, 8: 64 };

/** The room that the value axis needs at the left, by the longest total. */
export const leftOffset = (totals: number[]) =>
  offsets[Math.max(0, ...totals.map(total => String(Math.round(total)).length))] ?? 27;

interface Words {
  /** Behind each figure: "万", "台". */
  unit: string;
  /** What the line stands for: "总额". */
  line: string;
}

/** A month is a bar of its categories, with a line over what they come to. */
export function categoryOption({ months, of, total }: Series, { unit, line }: Words) {
  const known = Object.entries(of) as [Category, number[]][];
  const shown = (values: number[]) => values.map(value => Number(fixed(value, 2)));
  const names = [...known.map(([category]) => categories[category][0]), line];
  const size = (points: number) => s.w(points).width as number;
  const small = { fontSize: size(10), color: palette.muted };
  return {
    animationDuration: 300,
    color: [...known.map(([category]) => categories[category][1]), '#FC5260'],
    grid: { left: size(leftOffset(total)), right: 0, top: size(48), bottom: 24 },
    tooltip: { trigger: 'item', position: 'inside', formatter: `{a}: {c}${unit}` },
    legend: { data: names, top: 0, itemWidth: 8, itemHeight: 8, itemGap: 8, textStyle: small },
    xAxis: {
      type: 'category',
      data: months,
      axisTick: { alignWithLabel: true },
      axisLabel: small,
    },
    yAxis: { type: 'value', splitLine: { lineStyle: { type: 'dashed' } }, axisLabel: small },
    series: [
      ...known.map(([category, values]) => ({
        name: categories[category][0],
        type: 'bar',
        stack: 'all',
        barMaxWidth: 32,
        data: shown(values),
      })),
      {
        name: line,
        type: 'line',
        smooth: 0.3,
        symbol: 'emptyCircle',
        symbolSize: 7,
        label: { show: true, fontSize: size(10) },
        // Of a whole year's figures those are written that find room.
        labelLayout: { hideOverlap: true },
        data: shown(total),
      },
    ],
  };
}
