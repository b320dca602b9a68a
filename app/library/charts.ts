/** A series of values in one colour. */
interface DataSet {
  label?: string;
  color?: string;
  values?: (number | { label: string; value: number })[];
}

/** A store's figures, and the average of similar stores in its region. Invalid values count as 0. */
type Comparison = Partial<
  Record<`${'store' | 'avage'}${'Scale' | 'SqmRatio' | 'CostRatio' | 'HighRatio'}`, unknown>
>;

export interface Chart {
  /** The store comparison, or data sets with their labels. */
  data?: Comparison | { dataSets?: DataSet[]; labels?: string[] };
  /** Options of the chart library. They override those of this file. */
  xAxis?: object;
  yAxis?: object;
  legend?: object;
  /** The text in the middle of a pie. */
  styledCenterText?: string;
}

const measures = { Scale: '规模', SqmRatio: '坪效', CostRatio: '费率', HighRatio: '高端' } as const;

function radar({ data = {} }: Chart) {
  const figures = data as Comparison;
  const line = (name: string, prefix: 'store' | 'avage', color: string) => ({
    name,
    value: (Object.keys(measures) as (keyof typeof measures)[]).map(
      measure => Number(figures[`${prefix}${measure}`]) || 0,
    ),
    lineStyle: { width: 1.5, color },
    itemStyle: { color },
    areaStyle: { color: '#fff', opacity: 0.3 },
    label: { show: true, color: '#333', fontSize: 10 },
  });
  return {
    legend: { bottom: 0, icon: 'rect', itemWidth: 8, itemHeight: 8, textStyle: { fontSize: 10 } },
    radar: {
      center: ['50%', '46%'],
      radius: '62%',
      indicator: Object.values(measures).map(name => ({ name, min: 0 })),
      axisName: { color: '#333' },
      axisLine: { lineStyle: { color: '#333' } },
      splitLine: { lineStyle: { color: '#aaa' } },
      splitArea: { show: false },
    },
    series: [
      {
        type: 'radar',
        data: [line('本店', 'store', 'red'), line('区域内同渠道平均', 'avage', '#333')],
      },
    ],
  };
}

const dataSetsOf = ({ data }: Chart) =>
  (data as { dataSets?: DataSet[] } | undefined)?.dataSets ?? [];
const labelsOf = ({ data }: Chart) => (data as { labels?: string[] } | undefined)?.labels;

const axisChart = (type: 'line' | 'bar', seriesOptions: object) => (chart: Chart) => ({
  grid: { left: 8, right: 8, top: 36, bottom: 8, containLabel: true },
  tooltip: { trigger: 'axis', confine: true },
  legend: { top: 0, ...chart.legend },
  xAxis: { type: 'category', data: labelsOf(chart), ...chart.xAxis },
  yAxis: { type: 'value', ...chart.yAxis },
  series: dataSetsOf(chart).map(({ label, color, values }) => ({
    name: label,
    type,
    data: values,
    itemStyle: { color },
    ...seriesOptions,
  })),
});

function pie(chart: Chart) {
  const [{ values = [] } = {}] = dataSetsOf(chart);
  return {
    title: { text: chart.styledCenterText, left: 'center', top: 'center' },
    series: [
      {
        type: 'pie',
        radius: ['54%', '90%'],
        label: { position: 'inside', formatter: '{d}%' },
        data: values.map(value =>
          typeof value === 'number' ? value : { name: value.label, value: value.value },
        ),
      },
    ],
  };
}

export const chartOptions = {
  RadarChart: radar,
  LineChart: axisChart('line', {}),
  BarChart: axisChart('bar', { animationDuration: 2000, label: { show: true, position: 'top' } }),
  PieChart: pie,
};

export type ChartKind = keyof typeof chartOptions;
