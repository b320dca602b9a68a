import type { CoreEvaluation, CoreFunction } from '../../api/records/figures';
import { recordsIn } from './columns';

/** Under what an answer may hold a function beside its list. */
const functions = {
  fxwljz: '分销网络净增',
  fxwldxl: '分销网络动销率',
  fxwlddcc: '分销网络单店产出',
  zlyw: '增量业务(前置渠道)',
  xsjg: '销售结构',
  zgjzb: '专供机占比',
};

/** The six that count, with their rows: the last of a name holds. */
export const functionsIn = (evaluation: CoreEvaluation) =>
  Object.entries(functions).map(([field, name]) => {
    const { evaluationOfIndividualFunctions: listed } = evaluation;
    const own = listed && (evaluation[field] as CoreFunction | undefined);
    const found = listed?.findLast(({ functionName }) => functionName === name) ?? own;
    return { name, rows: recordsIn(found?.materialGroupPerformanceList) };
  });
