import { ask, StoreInspectionClient as terminalApi } from '../../../api';
import type { Id } from '../../../api/records/common';
import { mustExist, Table } from '../../../ComponentLibrary';

interface Evaluated {
  nextTable?: Record<string, Id>;
}

interface Indicator {
  name: string;
  /** The store's own figure, followed by the average and maximum of its region. */
  store: string;
  average: string;
  maximum: string;
}

const indicators = [
  ['规模', '(万元)', 'Scale', ''],
  ['坪效', '(万元/平米)', 'SqmRatio', ''],
  ['费率', '', 'CostRatio', ''],
  ['高端占比', '', 'HighRatio', '%'],
] as const;

/** A store's figures for one material group, with those of its region. */
export async function loadEvaluation(storeCode = '', materialCode?: string): Promise<Indicator[]> {
  const { nextTable = {} }: Evaluated = mustExist(
    await ask(terminalApi.app_nearStores_storeEvaluationChartdo_GET, {
      storeCode,
      // If it's missing, the endpoint throws without sending a request.
      materialCode: materialCode as string,
    }),
  );
  return indicators.map(([name, unit, figure, sign]) => {
    const textFor = (scope: string) => `${nextTable[scope + figure] ?? ''}${sign}`;
    return {
      name: unit ? `${name}\n${unit}` : name,
      store: textFor('store'),
      average: textFor('avage'),
      maximum: textFor('max'),
    };
  });
}

export const Indicators = ({ of }: { of: Indicator[] }) => (
  <Table
    striped
    columns={[
      { title: '指标', value: 'name' },
      { title: '本店实际值', value: 'store' },
      { title: '区域平均值', value: 'average' },
      { title: '区域最大值', value: 'maximum' },
    ]}
    rows={of}
  />
);
