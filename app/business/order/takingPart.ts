import { MainApiClient as api, ask } from '../../api';
import type { ActivityOrder, ActivitySupply } from '../../api/records/activities';
import type { Id } from '../../api/records/common';
import { NavigationService } from '../../core/NavigationService';
import { ShownError } from '../../core/ShownError';
import { session } from '../../core/store';
import { orderPageOf } from './activity';

/** What a deposit in an activity is agreed under. */
interface Terms {
  activityName?: string;
  discountTypeName?: string;
  endDateDesc?: string;
  isFenXiao?: string;
}

interface Product {
  /** Its number in the activity. */
  id: Id;
  productInfoId: Id;
  fwOrgId?: Id;
  fwOrgCode?: string;
  activityId?: Id;
  pause?: string;
  agentKdvCode?: string;
}

/**
 * The product's own page, which knows what the activity sells it for. It gets no more of the activity
 * than it needs: an address with all of its products would be too long to be opened again.
 */
export function openInActivity(activity: ActivitySupply & Terms, product: Product) {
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
    propsInfo: { activityName, discountTypeName, endDateDesc, isFenXiao },
    dataDetail: { fwOrgId, orgDict, custId },
  });
}

/** Orders products of a snap-up: from the maker, or from the agent that sells them. */
export async function snapUp(
  activity: ActivitySupply | undefined,
  ids: Id[],
  quantities: number[],
  onOrdered?: () => void,
) {
  const { custId, fwOrgId: orgId } = activity ?? {};
  const wanted = { prdIds: ids.join(','), buyNums: quantities.join(',') };
  if (!custId)
    return NavigationService.navigate('MySnapUpOrder', { ...wanted, params: activity, onOrdered });
  const content: ActivityOrder = await ask(api.marketActivity_settlementnd_POST, {
    ...wanted,
    orgId,
    _loading: true,
  });
  if (!content.activityList?.length) throw new ShownError('暂无可下单的商品');
  const [{ orderCode: code }] = content.activityList as [ActivityOrder['activityList'][0]];
  const { route, params } = orderPageOf(content, { kdvCode: session().kdvCode, code, custId });
  return NavigationService.navigate(route, { ...params, onOrdered });
}
