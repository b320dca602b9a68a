import { MainApiClient as api, pages } from '../../../api';
import type { Task } from './task';

export interface Delivery extends Task {
  deliveryDate: string;
  purchaseOrg?: { name?: string };
  supplier?: { name?: string };
}

type Asked = Parameters<typeof api.pms_pmsApi_omsShopDeliveryShopPageQuerynd_POST>[0];

/** Nothing is counted here: a page that comes short is the last. */
export const deliveries = (asked: Asked) =>
  pages<Delivery>(
    api.pms_pmsApi_omsShopDeliveryShopPageQuerynd_POST({ loginType: 'CS', ...asked }),
    { size: 10 },
  );
