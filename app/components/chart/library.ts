// One list for the browser and for the phones' page: what no report draws is not shipped.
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

/** Safari keeps a line hidden that is drawn bit by bit: lines stand at once. */
const still = (one: { type?: string }) =>
  one.type === 'line' ? { ...one, animation: false } : one;

/** A chart that fills its box, drawn once the box has a size. */
export function chartIn(box: HTMLElement) {
  let chart: ECharts | undefined;
  let shown: EChartsCoreOption | undefined;

  const draw = () => {
    if (!box.clientWidth || !box.clientHeight || !shown) return;
    chart ??= init(box, undefined, { renderer: 'svg' });
    chart.setOption(shown, true);
  };
  return {
    show(option: { series?: object | object[] }) {
      shown = { ...option, series: [option.series ?? []].flat().map(still) };
      draw();
    },
    fit() {
      if (chart) chart.resize();
      else draw();
    },
    remove: () => chart?.dispose(),
  };
}
