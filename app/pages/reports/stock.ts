import type { StockChange, StockLevel } from '../../api/records/figures';
import { palette } from '../../core/palette';

/** The chart is high enough for three bars per day, however long the period is. */
export const heightOf = (changes: StockChange[]) => 60 + changes.length * 56;

const bar = (name: string, color: string, data: unknown[], stack?: string) => ({
  name,
  type: 'bar',
  stack,
  // Because of the minimum height, a bar of 0 would cover its neighbour in the stack.
  data: stack ? data.map(value => (Number(value) ? value : null)) : data,
  barMinHeight: 14,
  barMaxWidth: 18,
  itemStyle: { color },
  label: { show: true, fontSize: 10 },
});

/** Chart options: the received and shipped pieces of each day, from top to bottom. */
export function changesOption(changes: StockChange[]) {
  // The chart library draws the first day at the bottom.
  const days = [...changes].reverse();
  const smallText = { fontSize: 11, color: palette.muted };
  return {
    animationDuration: 300,
    grid: { left: '3%', right: '4%', bottom: '3%', top: 36, containLabel: true },
    legend: {
      left: 0,
      data: ['入库数量', '出库数量', '库存净数量'],
      itemWidth: 8,
      itemHeight: 8,
      textStyle: smallText,
    },
    tooltip: { trigger: 'axis', axisPointer: { type: 'cross' }, confine: true },
    xAxis: { type: 'value', axisLabel: { ...smallText, showMinLabel: false } },
    yAxis: {
      type: 'category',
      data: days.map(({ date = '' }) => date),
      axisTick: { show: false },
      axisLabel: { ...smallText, interval: 0 },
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

/** Adds the turnover days, which come from another back end than the stock levels. */
export function withTurnover(
  levels: StockLevel[],
  turnover: { dayDt?: string; dayQty?: unknown }[],
) {
  const days = new Map(turnover.map(({ dayDt, dayQty }) => [digits(dayDt), dayQty]));
  return levels.map(level => ({ ...level, days: days.get(digits(level.date)) }));
}
