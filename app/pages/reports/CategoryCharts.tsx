import { Echarts, LoadedCard, palette, AtomicStyles as s } from '../../ComponentLibrary';
import { NoFigures } from './ReportFigures';
import { categoryOption, type Series } from './series';

const height = 240;

/** Money or quantity. The names of the back ends' fields end with one of these words. */
export type Measure = 'Amount' | 'Qty';

interface Props {
  /** The beginning of the charts' titles, for instance "分销". */
  of: string;
  /** The terms for which the charts are loaded. */
  dependsOn: unknown;
  load: (measure: Measure) => Promise<Series>;
}

/**
 * Two charts, one for money and one for quantity. Each month is a bar that is divided into
 * categories.
 */
export function CategoryCharts({ of, dependsOn, load }: Props) {
  const measures = [
    { measure: 'Amount', title: `${of}额`, line: '总额', titleUnit: '万元', unit: '万' },
    { measure: 'Qty', title: `${of}量`, line: `${of}量`, titleUnit: '台', unit: '台' },
  ] as const;
  return measures.map(({ measure, title, line, titleUnit, unit }) => (
    <LoadedCard
      key={measure}
      title={title}
      right={`单位：${titleUnit}`}
      rightColour={palette.muted}
      dependsOn={dependsOn}
      load={() => load(measure)}
      expectedHeight={height}
    >
      {series =>
        series.total.some(Boolean) ? (
          <Echarts option={categoryOption(series, { line, unit })} style={s.h(height)} />
        ) : (
          <NoFigures />
        )
      }
    </LoadedCard>
  ));
}
