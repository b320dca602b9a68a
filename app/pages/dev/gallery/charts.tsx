/*
 * Feeds fixed figures to the chart components, in plain option objects for Echarts and
 * EchartsLiquidfill and in smaller data objects for RadarChart, whose `type` selects the kind of
 * chart. Only the first ring depends on state, which the button beside it changes.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Button, Echarts, palette, AtomicStyles as s, Text } from '../../../ComponentLibrary';
import { EchartsLiquidfill, RadarChart } from '../../../library';
import { Section } from './Section';

/**
 * The values below match these labels by position, so another month needs one more value in the
 * four series of the stacked bars and in `dataSets`.
 */
const months = ['1月', '2月', '3月', '4月', '5月', '6月'];
/**
 * The line's values are written by hand as the sums of the three bars: 12 + 8 + 3 = 23 for the
 * first month, 22 + 6 + 34 = 62 for the last. Change them together. The line has no `stack`, so it
 * is drawn at its own height, level with the top of the bars. The tooltip joins the series' name,
 * the value and the unit, as in "冰箱: 12万".
 */
const stackedBars = (unit: string) => ({
  color: ['#5B8FF9', '#5AD8A6', '#F6BD16', '#FC5260'],
  grid: { left: 40, right: 0, top: 36, bottom: 24 },
  tooltip: { trigger: 'item', formatter: `{a}: {c}${unit}`, position: 'inside' },
  legend: { data: ['冰箱', '洗衣机', '空调', '总额'], itemWidth: 8, itemHeight: 8 },
  xAxis: { type: 'category', data: months },
  yAxis: { type: 'value' },
  series: [
    { name: '冰箱', type: 'bar', stack: 'all', data: [12, 15, 9, 20, 18, 22] },
    { name: '洗衣机', type: 'bar', stack: 'all', data: [8, 7, 12, 9, 11, 6] },
    { name: '空调', type: 'bar', stack: 'all', data: [3, 5, 9, 18, 26, 34] },
    {
      name: '总额',
      type: 'line',
      smooth: true,
      symbol: 'emptyCircle',
      label: { show: true },
      data: [23, 27, 30, 47, 55, 62],
    },
  ],
});

/**
 * The angle axis ends at 100, so the value is read as a percentage of the full circle: 45 covers
 * 162 of 360 degrees. The background keeps the ring visible at 0.
 */
const ring = (value: number, colour: string) => ({
  title: { text: `${value}%`, left: 'center', top: '36%', textStyle: { fontSize: 18 } },
  polar: { radius: ['100%', '75%'], center: ['50%', '50%'] },
  angleAxis: { max: 100, show: false, startAngle: 270 },
  radiusAxis: {
    type: 'category',
    axisLabel: { show: false },
    axisLine: { show: false },
    axisTick: { show: false },
  },
  series: [
    {
      type: 'bar',
      coordinateSystem: 'polar',
      roundCap: true,
      barWidth: 90,
      showBackground: true,
      backgroundStyle: { color: 'rgba(151,151,151,0.22)' },
      data: [value],
      itemStyle: { color: colour },
    },
  ],
});

/**
 * The angles from 180 to 0 make a half circle, and the centre lies low at 80% because nothing is
 * drawn beneath it. On the default scale of 0 to 100, the value 68 fills 68% of the arc.
 */
const gauge = {
  series: [
    {
      type: 'gauge',
      center: ['50%', '80%'],
      startAngle: 180,
      endAngle: 0,
      progress: { show: true, roundCap: true, width: 10 },
      axisLine: { lineStyle: { width: 10 } },
      pointer: { show: false },
      axisLabel: { show: false },
      data: [{ value: 68, name: '获客(人)' }],
      detail: { fontSize: 18, offsetCenter: [0, '-30%'] },
      title: { fontSize: 11, offsetCenter: [0, 0] },
    },
  ],
};

/**
 * The first name contains a tag that would end a script block if the option were written into a
 * page's HTML unescaped. The label should show it as plain text.
 */
const pie = {
  color: ['#727EFF', '#FF8A8A'],
  series: [
    {
      type: 'pie',
      radius: '80%',
      data: [
        { value: 62, name: '</script><b>中低端' },
        { value: 38, name: '中高端' },
      ],
    },
  ],
};

/**
 * One of the ratios is a string and the others are numbers, so the chart meets both forms.
 */
const comparison = {
  storeScale: 60,
  storeSqmRatio: 73,
  storeCostRatio: 85,
  storeHighRatio: '40',
  avageScale: 50,
  avageSqmRatio: 60,
  avageCostRatio: 70,
  avageHighRatio: 80,
};

/**
 * Shared by the line chart and the bar chart; the values pair with the labels by position.
 */
const dataSets = {
  dataSets: [{ label: '冰箱', color: '#5B8FF9', values: [12, 15, 9, 20, 18, 22] }],
  labels: months,
};

/**
 * A pie's values carry their own labels, so there is no separate list of labels.
 */
const pieData = {
  dataSets: [
    {
      values: [
        { label: '中低端', value: 62 },
        { label: '中高端', value: 38 },
      ],
    },
  ],
};

/**
 * Levels are fractions of 1, not percentages: 0.6 stands for 60%.
 */
const liquid = { series: [{ data: [0.6, 0.5] }] };

export function Charts() {
  // Presses go 45, 62, 79, 96, 13: the remainder keeps the value from 0 to 99, within the ring's
  // axis.
  const [value, setValue] = useState(45);
  // The options made by `stackedBars` and `ring` are new objects after each press, even where
  // their content is the same, while `gauge` and `pie` stay the same objects.
  return (
    <>
      <Section title="Stacked bars with a line">
        <Echarts option={stackedBars('万')} style={{ height: 220 }} />
      </Section>
      <Section title="Rings; the first one changes">
        <View style={[s.udr, s.uac, s.uja]}>
          <Echarts option={ring(value, '#18D1BC')} style={{ width: 90, height: 90 }} />
          <Echarts option={ring(0, '#FF8A8A')} style={{ width: 90, height: 90 }} />
          <Button style={s.pa(12)} onPress={() => setValue(previous => (previous + 17) % 100)}>
            <Text style={s.color(palette.accent)}>换一个值</Text>
          </Button>
        </View>
      </Section>
      <Section title="Gauge, pie with markup in a label">
        <View style={s.udr}>
          <Echarts option={gauge} style={[s.uf1, s.h(110)]} />
          <Echarts option={pie} style={[s.uf1, s.h(110)]} />
        </View>
      </Section>
      <Section title="A store compared with others">
        <RadarChart type="RadarChart" data={comparison} style={s.h(240)} />
      </Section>
      <Section title="Liquid">
        <EchartsLiquidfill option={liquid} style={s.h(140)} />
      </Section>
      <Section title="Lines, bars and a pie of the caller's data">
        <View style={s.udr}>
          <RadarChart type="LineChart" data={dataSets} style={[s.uf1, s.h(140)]} />
          <RadarChart type="BarChart" data={dataSets} style={[s.uf1, s.h(140)]} />
          <RadarChart
            type="PieChart"
            data={pieData}
            styledCenterText="占比"
            style={[s.uf1, s.h(140)]}
          />
        </View>
      </Section>
    </>
  );
}
