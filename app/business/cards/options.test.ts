/*
 * Checks the chart options as plain objects, without drawing a chart. Each test passes figures as
 * a back end may send them, such as "60%", an empty text or a number, and looks only at the parts
 * of the option that decide how far a ring is filled.
 */
import {
  completionOption,
  ringGaugeOption,
  ringsOption,
  stockOption,
  visitsGaugeOption,
} from './options';

test('ringGaugeOption, visitsGaugeOption: fill the ring up to the given share', () => {
  const filledTo = (share: number) => ({
    axisLine: { lineStyle: { color: [[share, 'red'], expect.anything()] } },
  });
  expect(ringGaugeOption('60%', 'red').series[0]).toMatchObject(filledTo(0.6));
  // `leadingNumber` turns the empty text into 0, so the coloured part ends where it starts.
  expect(ringGaugeOption('', 'red').series[0]).toMatchObject(filledTo(0));
  expect(ringGaugeOption(84, 'red').title.text).toBe('{a|84}{b|%}');
  const visits = { name: '下沉跑动', count: 17, rate: '71%', colour: 'blue', unitSize: 10 };
  expect(visitsGaugeOption(visits).series[0]).toMatchObject({
    name: '下沉跑动',
    max: 100,
    axisLine: {
      lineStyle: {
        color: [
          [0.71, 'blue'],
          [1, expect.any(String)],
        ],
      },
    },
  });
});

test('stockOption: puts the groups one after the other on one ring', () => {
  // The fourth entry of `data` holds the end of an arc; the other three bands stay 0.
  const ends = (counts: unknown[]) =>
    stockOption(counts, 15).series.map(({ data, itemStyle }) => [
      data[3],
      itemStyle.color.colorStops[0]?.color,
    ]);
  const grey = [[1000, '#E1E1E1']];
  // The ends are running totals: 10, 10 + 0, 10 + 5. The empty group ends where the first one does
  // and lies below it.
  expect(ends([10, 0, '5'])).toEqual([
    [10, '#727EFF'],
    [10, '#FF8A8A'],
    [15, '#FAB81B'],
  ]);
  // Fewer than three counts are treated as no stock, even if they aren't zero.
  expect(ends([10, 5])).toEqual(grey);
  expect(ends([0, 0, 0])).toEqual(grey);
});

test('completionOption, ringsOption: fill the rings up to the given number', () => {
  expect(completionOption('45.5%', 'red')).toMatchObject({
    title: { text: '45.5%' },
    series: [{ data: [45.5] }],
  });
  // A text without a leading number leaves the ring empty.
  expect(completionOption('未完成', 'red').series[0]?.data).toEqual([0]);
  expect(ringsOption([{ value: '20.5', rgb: '1, 2, 3', radius: '73%' }]).series[0]).toMatchObject({
    data: [{ value: 20.5 }],
    axisLine: { lineStyle: { color: [[1, 'rgba(1, 2, 3, 0.16)']] } },
  });
});
