import { toNumber } from '../../components/screen/figures';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { palette } from '../../core/palette';
import { leadingNumber } from './figures';

// Charts are drawn in a web page of their own, so their options may only contain plain data.

/** Scales a size of the design to this screen. */
const scale = (size: number) => s.w(size).width as number;

const hidden = { show: false };
const paleGrey = 'rgba(151,151,151,0.2200)';

/** A white disc behind the title of a gauge. */
const disc = (radius: string) => ({
  name: '',
  type: 'pie',
  radius,
  center: ['50%', '50%'],
  labelLine: hidden,
  itemStyle: { color: '#FFFFFF' },
  data: [{ value: 100 }],
});

/** A ring that is filled up to a percentage, with the percentage in its middle. */
export const ringGaugeOption = (value: unknown, colour: string) => ({
  title: {
    text: `{a|${value}}{b|%}`,
    left: 'center',
    top: scale(35),
    textStyle: {
      rich: {
        a: { fontSize: scale(18), color: palette.ink, fontWeight: '500' },
        b: { fontSize: scale(12), color: palette.ink, fontWeight: '500', padding: [0, 0, -4, 0] },
      },
    },
  },
  series: [
    {
      type: 'gauge',
      z: 3,
      min: 0,
      max: 150,
      radius: '95%',
      axisLine: {
        roundCap: true,
        lineStyle: {
          width: scale(8),
          color: [
            [leadingNumber(value) / 100, colour],
            [1, '#FFFFFF'],
          ],
        },
      },
      axisTick: hidden,
      splitLine: hidden,
      axisLabel: hidden,
      pointer: hidden,
      detail: hidden,
      data: [{ value: 100 }],
    },
    disc('65%'),
  ],
});

interface Visits {
  name: string;
  count: unknown;
  rate: unknown;
  colour: string;
  unitSize: number;
}

/** The number of visited shops, in a ring that is filled up to their share. */
export const visitsGaugeOption = ({ name, count, rate, colour, unitSize }: Visits) => ({
  title: {
    text: `{a|${count}}{b|家}`,
    subtext: '本月跑动',
    left: 'center',
    top: scale(25),
    itemGap: 2,
    textStyle: {
      rich: {
        a: { fontSize: scale(18), color: palette.ink, fontWeight: '500' },
        b: {
          fontSize: scale(unitSize),
          color: palette.ink,
          fontWeight: '600',
          padding: [0, 0, 4, 0],
        },
      },
    },
    subtextStyle: { color: '#AAAAAA', fontSize: 11 },
  },
  series: [
    {
      type: 'gauge',
      name,
      z: 3,
      min: 0,
      max: 100,
      radius: '100%',
      axisLine: {
        roundCap: true,
        lineStyle: {
          width: scale(5),
          color: [
            [leadingNumber(rate) / 100, colour],
            [1, paleGrey],
          ],
        },
      },
      axisTick: hidden,
      // Lines in the colour of the background split the ring into segments.
      splitLine: { show: true, length: 6, lineStyle: { width: 5, color: '#F7F7F7' } },
      axisLabel: hidden,
      pointer: hidden,
      detail: hidden,
      data: [{ value: 100 }],
    },
    disc('70%'),
  ],
});

/** Percentages as full rings, one inside the other. */
export const ringsOption = (rings: { value: unknown; rgb: string; radius: string }[]) => ({
  series: rings.map(({ value, rgb, radius }) => ({
    type: 'gauge',
    radius,
    startAngle: 90,
    endAngle: -270,
    pointer: hidden,
    progress: { show: true, roundCap: true, width: 8, itemStyle: { color: `rgba(${rgb}, 1)` } },
    axisLine: { lineStyle: { width: 8, color: [[1, `rgba(${rgb}, 0.16)`]] } },
    splitLine: hidden,
    axisTick: hidden,
    axisLabel: hidden,
    data: [{ value: toNumber(value), detail: hidden }],
  })),
});

interface Slice {
  name: string;
  value: number;
  colour: string;
}

export const pieOption = (slices: Slice[]) => ({
  color: slices.map(({ colour }) => colour),
  tooltip: { trigger: 'none', show: false },
  series: [
    {
      type: 'pie',
      radius: '80%',
      data: slices.map(({ name, value }) => ({ name, value })),
      itemStyle: { borderColor: '#fff', borderWidth: 2.5 },
      label: hidden,
    },
  ],
});

/** Shows a completion as the back end sent it, in a ring that is filled up to its number. */
export const completionOption = (completion: unknown, colour: string) => ({
  title: {
    text: String(completion ?? ''),
    x: 'center',
    top: '34%',
    textStyle: { fontSize: scale(18), color: palette.ink, fontWeight: '500' },
  },
  polar: { radius: ['100%', '75%'], center: ['50%', '50%'] },
  angleAxis: { max: 100, show: false, startAngle: 270 },
  radiusAxis: {
    type: 'category',
    show: true,
    axisLabel: hidden,
    axisLine: hidden,
    axisTick: hidden,
  },
  series: [
    {
      type: 'bar',
      coordinateSystem: 'polar',
      roundCap: true,
      barWidth: 90,
      showBackground: true,
      backgroundStyle: { color: paleGrey },
      data: [leadingNumber(completion)],
      itemStyle: { color: colour },
    },
  ],
});

export const stockColours = ['#727EFF', '#FF8A8A', '#FAB81B'];

/**
 * A part of the stock ring. Each part starts at the beginning of the ring and lies below the
 * previous ones, so only its end is visible.
 */
function arc(upTo: number, colour: string, width: number, z: number) {
  const stops = [
    { offset: 0, color: colour },
    { offset: 1, color: colour },
  ];
  const paint = { type: 'linear', x: 0, y: 0, x2: 0, y2: 1, colorStops: stops };
  return {
    type: 'bar',
    coordinateSystem: 'polar',
    // Only the outermost of the four bands is filled.
    data: [0, 0, 0, upTo],
    z,
    roundCap: true,
    barGap: '-100%',
    barWidth: '1%',
    itemStyle: { color: paint, borderColor: paint, shadowColor: paint, borderWidth: width },
  };
}

/** The three groups of a stock, one after the other on a ring. Without stock the ring is grey. */
export function stockOption(counts: unknown[], total: unknown) {
  const groups = counts.length < 3 ? [0, 0, 0] : counts.slice(0, 3).map(toNumber);
  const upTo = (last: number) => groups.slice(0, last + 1).reduce((sum, count) => sum + count, 0);
  return {
    title: {
      text: `{a|${total}}{b|台}`,
      left: 'center',
      bottom: 'middle',
      textStyle: {
        rich: {
          a: { fontSize: 32, color: palette.ink, fontWeight: '500' },
          b: { fontSize: 12, color: palette.ink, fontWeight: '500', padding: [0, 0, 8, 0] },
        },
      },
    },
    angleAxis: {
      axisLine: hidden,
      axisLabel: hidden,
      splitLine: hidden,
      axisTick: hidden,
      startAngle: 135,
    },
    radiusAxis: { type: 'category', axisLine: hidden, axisTick: hidden, axisLabel: hidden },
    polar: { radius: '90%' },
    series: groups.some(Boolean)
      ? stockColours.map((colour, index) =>
          arc(upTo(index), colour, [17, 12, 9][index] ?? 9, 9999 - index),
        )
      : [arc(1000, '#E1E1E1', 9, 9990)],
  };
}
