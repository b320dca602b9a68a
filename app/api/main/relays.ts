import { mainPolicy } from '../../core/request/policies';
import { endpoints, json, openEndpoint } from '../endpoints';
import type { ProductRebate } from '../records/products';

/** The odd spellings are the back end's own. */
export const relaysEndpoints = endpoints('kdvhost', mainPolicy, {
  pwx_pwxApi2api_POST: json('/pwx/pwxApi2.api', 'msid serviceCode restful data extra isNewRequest'),
  pwx_batchAndCachePwxApind_POST: json(
    '/pwx/batchAndCachePwxApi.nd',
    'paramsList isNewRequest',
  ).gives<{ data?: ProductRebate }[]>(''),
  pwx_pwxApind_POST: openEndpoint('/pwx/pwxApi.nd', 'serviceCode* isNewRequest'),
});
