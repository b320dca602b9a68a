import { MainApiClient as api, pages } from '../../../api';
import type { MaterialPlan } from '../../../api/records/materials';
import { spanOf } from '../../../ComponentLibrary';
import type { PageOf } from '../../../core/frames/usePages';

type PlanQuery = NonNullable<Parameters<typeof api.pms_pmsApi_pmsShopPlanShopPageQuerynd_POST>[0]>;

/** The answer has no total. The last page is the first with fewer than 10 rows. */
export const loadPlans = (query: PlanQuery): Promise<PageOf<MaterialPlan>> =>
  pages(api.pms_pmsApi_pmsShopPlanShopPageQuerynd_POST, query, { size: 10 });

export const planValidity = ({ submitDate, endDate }: MaterialPlan) => spanOf(submitDate, endDate);
