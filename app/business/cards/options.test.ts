import {
  completionOption,
  ringGaugeOption,
  ringsOption,
  runGaugeOption,
  stockOption,
} from './options';

test('a ring gauge fills the share that its text begins with', () => {
  const filled = (share: number) => ({
    axisLine: { lineStyle: { color: [[share, 'red'], expect.anything()] } },
  });
  expect(ringGaugeOption('60%', 'red').series[0]).toMatchObject(filled(0.6));
  expect(ringGaugeOption('', 'red').series[0]).toMatchObject(filled(0));
  expect(ringGaugeOption(84, 'red').title.text).toBe('{a|84}{b|%}');
  const run = { name: '下沉跑动', count: 17, rate: '71%', colour: 'blue', unitSize: 10 };
  expect(runGaugeOption(run).series[0]).toMatchObject({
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

test('the groups of a stock follow each other round one ring', () => {
  const ends = (counts: unknown[]) =>
    stockOption(counts, 15).series.map(({ data, itemStyle }) => [
      data[3],
      itemStyle.color.colorStops[0]?.color,
    ]);
  const grey = [[1000, '#E1E1E1']];
  expect(ends([10, 0, '5'])).toEqual([
    [10, '#727EFF'],
    [10, '#FF8A8A'],
    [15, '#FAB81B'],
  ]);
  expect(ends([10, 5])).toEqual(grey);
  expect(ends([0, 0, 0])).toEqual(grey);
});

test('completions stand as worded and fill as much as they say', () => {
  expect(completionOption('45.5%', 'red')).toMatchObject({
    title: { text: '45.5%' },
    series: [{ data: [45.5] }],
  });
  expect(completionOption('未完成', 'red').series[0]?.data).toEqual([0]);
  expect(ringsOption([{ value: '20.5', rgb: '1, 2, 3', radius: '73%' }]).series[0]).toMatchObject({
    data: [{ value: 20.5 }],
    axisLine: { lineStyle: { color: [[1, 'rgba(1, 2, 3, 0.16)']] } },
  });
});
