import { dms } from '../../api';
import { mergeRequests } from '../../api/mergeRequests';
import type { Terms } from '../../ComponentLibrary';
import type { Measure } from './CategoryCharts';
import { seriesOf } from './series';

/**
 * Monthly sales, either retail or to distributors. One answer contains both money and quantity, so
 * both charts share it.
 */
export async function loadMonthlySales(terms: Terms, measure: Measure) {
  const answer = await mergeRequests(`monthly sales ${JSON.stringify(terms)}`, () =>
    dms('salesCategoryMouthReport', { terms }),
  );
  return seriesOf(answer.data?.[`report${measure}`] ?? [], category => `${category}${measure}`);
}
