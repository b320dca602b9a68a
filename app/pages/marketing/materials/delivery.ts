import { MainApiClient as api, pages } from '../../../api';
import type { MaterialDelivery } from '../../../api/records/materials';
import type { PageOf } from '../../../core/frames/usePages';

type DeliveryQuery = NonNullable<
  Parameters<typeof api.pms_pmsApi_omsShopDeliveryShopPageQuerynd_POST>[0]
>;

/** The answer has no total. The last page is the first with fewer than 10 rows. */
export const loadDeliveries = (query: DeliveryQuery): Promise<PageOf<MaterialDelivery>> =>
  pages(api.pms_pmsApi_omsShopDeliveryShopPageQuerynd_POST, query, { size: 10 });
