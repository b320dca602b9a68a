import { MainApiClient as api, pages } from '../../../api';
import { spanOf } from '../../../ComponentLibrary';
import type { PageOf } from '../../../core/frames/usePages';
import type { Task } from './task';

export interface Plan extends Task {
  name: string;
  submitDate?: string;
  endDate?: string;
  submitUser?: { realName?: string };
}

type Asked = NonNullable<Parameters<typeof api.pms_pmsApi_pmsShopPlanShopPageQuerynd_POST>[0]>;

/** Nothing is counted here: a page that comes short is the last. */
export const plans = (asked: Asked): Promise<PageOf<Plan>> =>
  pages(api.pms_pmsApi_pmsShopPlanShopPageQuerynd_POST, asked, { size: 10 });

export const validity = ({ submitDate, endDate }: Plan) => spanOf(submitDate, endDate);
