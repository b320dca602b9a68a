import type { CoreEvaluation, CoreFunction } from '../../api/records/figures';
import { recordsIn } from './columns';

/** The fields in which an answer may contain a function that is missing in its list. */
const functions = {
  fxwljz: '分销网络净增',
  fxwldxl: '分销网络动销率',
  fxwlddcc: '分销网络单店产出',
  zlyw: '增量业务(前置渠道)',
  xsjg: '销售结构',
  zgjzb: '专供机占比',
};

/**
 * These six functions with their rows. If the list contains a function twice, the last entry
 * counts.
 */
export const functionsIn = (evaluation: CoreEvaluation) =>
  Object.entries(functions).map(([field, name]) => {
    const { evaluationOfIndividualFunctions: listedFunctions } = evaluation;
    const fallback = listedFunctions && (evaluation[field] as CoreFunction | undefined);
    const coreFunction =
      listedFunctions?.findLast(({ functionName }) => functionName === name) ?? fallback;
    return { name, rows: recordsIn(coreFunction?.materialGroupPerformanceList) };
  });
