// Only the parts that the app's charts use, for browsers and phones.
import 'echarts/lib/chart/bar';
import 'echarts/lib/chart/gauge';
import 'echarts/lib/chart/line';
import 'echarts/lib/chart/pie';
import 'echarts/lib/chart/radar';
import 'echarts/lib/component/grid';
import 'echarts/lib/component/legend';
import 'echarts/lib/component/polar';
import 'echarts/lib/component/title';
import 'echarts/lib/component/tooltip';
import { type ECharts, type EChartsCoreOption, init, use } from 'echarts/core';
import { SVGRenderer } from 'echarts/renderers';

use(SVGRenderer);

/** Safari doesn't show animated lines. */
const withoutAnimation = (series: { type?: string }) =>
  series.type === 'line' ? { ...series, animation: false } : series;

/** A chart that fills the box. It is drawn once the box has a size. */
export function chartIn(box: HTMLElement) {
  let chart: ECharts | undefined;
  let currentOption: EChartsCoreOption | undefined;

  const draw = () => {
    if (!box.clientWidth || !box.clientHeight || !currentOption) return;
    chart ??= init(box, undefined, { renderer: 'svg' });
    chart.setOption(currentOption, true);
  };
  return {
    show(option: { series?: object | object[] }) {
      currentOption = { ...option, series: [option.series ?? []].flat().map(withoutAnimation) };
      draw();
    },
    fit() {
      if (chart) chart.resize();
      else draw();
    },
    remove: () => chart?.dispose(),
  };
}
