import { ask, StoreInspectionClient as terminal } from '../../../api';
import type { Id } from '../../../api/records/common';
import { mustExist, Table } from '../../../ComponentLibrary';

interface Evaluated {
  nextTable?: Record<string, Id>;
}

interface Indicator {
  name: string;
  /** Of the store, then of those that compare with it. */
  own: string;
  average: string;
  most: string;
}

const indicators = [
  ['规模', '(万元)', 'Scale', ''],
  ['坪效', '(万元/平米)', 'SqmRatio', ''],
  ['费率', '', 'CostRatio', ''],
  ['高端占比', '', 'HighRatio', '%'],
] as const;

/** A store beside the average and the best of its region, in one of its families. */
export async function evaluationOf(storeCode = '', materialCode?: string): Promise<Indicator[]> {
  const { nextTable = {} }: Evaluated = mustExist(
    await ask(terminal.app_nearStores_storeEvaluationChartdo_GET, {
      storeCode,
      // Without one the client itself refuses to ask.
      materialCode: materialCode as string,
    }),
  );
  return indicators.map(([name, unit, figure, sign]) => {
    const of = (whose: string) => `${nextTable[whose + figure] ?? ''}${sign}`;
    return {
      name: unit ? `${name}\n${unit}` : name,
      own: of('store'),
      average: of('avage'),
      most: of('max'),
    };
  });
}

/** Each figure beside those of the stores that compare with it. */
export const Indicators = ({ of }: { of: Indicator[] }) => (
  <Table
    striped
    columns={[
      { title: '指标', value: 'name' },
      { title: '本店实际值', value: 'own' },
      { title: '区域平均值', value: 'average' },
      { title: '区域最大值', value: 'most' },
    ]}
    rows={of}
  />
);
