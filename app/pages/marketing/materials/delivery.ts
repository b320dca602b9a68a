import { MainApiClient as api, pages } from '../../../api';
import type { MaterialDelivery } from '../../../api/records/materials';
import type { PageOf } from '../../../core/frames/usePages';

type DeliveryQuery = NonNullable<
  Parameters<typeof api.pms_pmsApi_omsShopDeliveryShopPageQuerynd_POST>[0]
>;

/** Nothing is counted here: a page that comes short is the last. */
export const deliveries = (asked: DeliveryQuery): Promise<PageOf<MaterialDelivery>> =>
  pages(api.pms_pmsApi_omsShopDeliveryShopPageQuerynd_POST, asked, { size: 10 });
