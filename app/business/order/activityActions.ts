import { MainApiClient as api, ask } from '../../api';
import type { ActivityOrder, ActivitySupply } from '../../api/records/activities';
import type { Id } from '../../api/records/common';
import { whileBusy } from '../../core/kit/whileBusy';
import { NavigationService } from '../../core/NavigationService';
import { ShownError } from '../../core/ShownError';
import { session } from '../../core/store';
import { activityOrderPage } from './activity';

/** Terms of an activity that the product's page shows. */
interface Terms {
  activityName?: string;
  discountTypeName?: string;
  endDateDesc?: string;
  isFenXiao?: string;
}

interface Product {
  /** Id of the product within the activity. */
  id: Id;
  productInfoId: Id;
  fwOrgId?: Id;
  fwOrgCode?: string;
  activityId?: Id;
  pause?: string;
  agentKdvCode?: string;
}

/**
 * Opens the page of a product, with its price in the activity. It passes only the fields that the
 * page needs: with all products of the activity, the URL would be too long to be opened again.
 */
export function openActivityProduct(
  activity: ActivitySupply & Terms,
  product: Product,
  onOrdered?: () => void,
) {
  const { fwOrgId, orgDict, custId } = activity;
  const { activityName, discountTypeName, endDateDesc, isFenXiao } = activity;
  NavigationService.navigate('GoodsDetail', {
    activityProductId: product.id,
    productId: product.productInfoId,
    orgId: product.fwOrgId ?? '',
    orgCode: product.fwOrgCode,
    activityId: product.activityId,
    pause: product.pause,
    agentKdvCode: product.agentKdvCode,
    // With a function among its own params, the page couldn't be reloaded.
    propsInfo: { activityName, discountTypeName, endDateDesc, isFenXiao, onOrdered },
    dataDetail: { fwOrgId, orgDict, custId },
  });
}

/** Orders products of a snap-up (抢购) from the maker, or from the agent that sells them. */
export async function snapUp(
  activity: ActivitySupply | undefined,
  ids: Id[],
  quantities: number[],
  onOrdered?: () => void,
) {
  const { custId, fwOrgId: orgId } = activity ?? {};
  const selection = { prdIds: ids.join(','), buyNums: quantities.join(',') };
  if (!custId)
    return NavigationService.navigate('MySnapUpOrder', {
      ...selection,
      params: activity,
      onOrdered,
    });
  const settlement: ActivityOrder = await whileBusy(
    ask(api.marketActivity_settlementnd_POST, { ...selection, orgId, _loading: true }),
  );
  if (!settlement.activityList?.length) throw new ShownError('暂无可下单的商品');
  const [{ orderCode: code }] = settlement.activityList as [ActivityOrder['activityList'][0]];
  const { route, params } = activityOrderPage(settlement, {
    kdvCode: session().kdvCode,
    code,
    custId,
  });
  return NavigationService.navigate(route, { ...params, onOrdered });
}
