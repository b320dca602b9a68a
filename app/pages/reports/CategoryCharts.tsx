import { Echarts, LoadedCard, palette, AtomicStyles as s } from '../../ComponentLibrary';
import { NoFigures } from './ReportFigures';
import { categoryOption, type Series } from './series';

const height = 240;

/** How many, or how much money: the ending of the back ends' names. */
export type Measure = 'Amount' | 'Qty';

interface Props {
  /** "分销": what is counted. */
  of: string;
  /** The terms on which the charts hang. */
  about: unknown;
  ask: (measure: Measure) => Promise<Series>;
}

/** Money and pieces month by month, each month a bar of its categories. */
export function CategoryCharts({ of, about, ask }: Props) {
  const measures = [
    { measure: 'Amount', title: `${of}额`, line: '总额', whole: '万元', unit: '万' },
    { measure: 'Qty', title: `${of}量`, line: `${of}量`, whole: '台', unit: '台' },
  ] as const;
  return measures.map(({ measure, title, line, whole, unit }) => (
    <LoadedCard
      key={measure}
      title={title}
      right={`单位：${whole}`}
      rightColour={palette.muted}
      about={about}
      ask={() => ask(measure)}
      room={height}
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
