import { MainApiClient as api, pages } from '../../../api';
import type { PageOf } from '../../../core/frames/usePages';
import type { Task } from './task';

export interface Delivery extends Task {
  deliveryDate: string;
  purchaseOrg?: { name?: string };
  supplier?: { name?: string };
}

type Asked = NonNullable<Parameters<typeof api.pms_pmsApi_omsShopDeliveryShopPageQuerynd_POST>[0]>;

/** Nothing is counted here: a page that comes short is the last. */
export const deliveries = (asked: Asked): Promise<PageOf<Delivery>> =>
  pages(api.pms_pmsApi_omsShopDeliveryShopPageQuerynd_POST, asked, { size: 10 });
