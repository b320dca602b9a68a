import { dms } from '../../api';
import { mergeRequests } from '../../api/mergeRequests';
import type { Terms } from '../../ComponentLibrary';
import type { Measure } from './CategoryCharts';
import { seriesOf } from './series';

/** Sales month by month: retail, or to distributors. One answer holds money and pieces. */
export async function monthlySales(terms: Terms, measure: Measure) {
  const answer = await mergeRequests(`monthly sales ${JSON.stringify(terms)}`, () =>
    dms('salesCategoryMouthReport', { terms }),
  );
  return seriesOf(answer.data?.[`report${measure}`] ?? [], of => `${of}${measure}`);
}
