import { MainApiClient as api, pages } from '../../../api';
import type { MaterialPlan } from '../../../api/records/materials';
import { spanOf } from '../../../ComponentLibrary';
import type { PageOf } from '../../../core/frames/usePages';

type PlanQuery = NonNullable<Parameters<typeof api.pms_pmsApi_pmsShopPlanShopPageQuerynd_POST>[0]>;

/** Nothing is counted here: a page that comes short is the last. */
export const plans = (asked: PlanQuery): Promise<PageOf<MaterialPlan>> =>
  pages(api.pms_pmsApi_pmsShopPlanShopPageQuerynd_POST, asked, { size: 10 });

export const planValidity = ({ submitDate, endDate }: MaterialPlan) => spanOf(submitDate, endDate);
