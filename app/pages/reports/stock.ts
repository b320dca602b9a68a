import type { StockChange, StockLevel } from '../../api/records/figures';
import { palette } from '../../core/palette';

/** A day's column is as high as its three bars need, whatever the period. */
export const heightOf = (changes: StockChange[]) => 60 + changes.length * 56;

const bar = (name: string, color: string, data: unknown[], stack?: string) => ({
  name,
  type: 'bar',
  stack,
  // In a stack, one of nothing would lie over its neighbour.
  data: stack ? data.map(value => (Number(value) ? value : null)) : data,
  barMinHeight: 14,
  barMaxWidth: 18,
  itemStyle: { color },
  label: { show: true, fontSize: 10 },
});

/** What came and what went, day by day from the top. */
export function changesOption(changes: StockChange[]) {
  // The value axis begins at the bottom.
  const days = [...changes].reverse();
  const small = { fontSize: 11, color: palette.muted };
  return {
    animationDuration: 300,
    grid: { left: '3%', right: '4%', bottom: '3%', top: 36, containLabel: true },
    legend: {
      left: 0,
      data: ['入库数量', '出库数量', '库存净数量'],
      itemWidth: 8,
      itemHeight: 8,
      textStyle: small,
    },
    tooltip: { trigger: 'axis', axisPointer: { type: 'cross' }, confine: true },
    xAxis: { type: 'value', axisLabel: { ...small, showMinLabel: false } },
    yAxis: {
      type: 'category',
      data: days.map(({ date = '' }) => date),
      axisTick: { show: false },
      axisLabel: { ...small, interval: 0 },
    },
    series: [
      bar(
        '库存净数量',
        '#FAB81B',
        days.map(({ net }) => net),
      ),
      bar(
        '入库数量',
        '#18D1BC',
        days.map(day => day.in),
        '总量',
      ),
      bar(
        '出库数量',
        '#FF8A8A',
        days.map(({ out }) => out),
        '总量',
      ),
    ],
  };
}

const digits = (date?: string) => `${date ?? ''}`.replace(/\D/g, '');

/** Two back ends know a part of it each: the pieces, and for how many days they last. */
export function withTurnover(
  levels: StockLevel[],
  turnover: { dayDt?: string; dayQty?: unknown }[],
) {
  const days = new Map(turnover.map(({ dayDt, dayQty }) => [digits(dayDt), dayQty]));
  return levels.map(level => ({ ...level, days: days.get(digits(level.date)) }));
}
