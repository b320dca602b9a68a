import { loadRebate } from '../../../business/goods/pricesAndStock';
import {
  fromMaker,
  labelTexts,
  makerChoices,
  makerFields,
  rebateField,
} from '../../../business/order/maker';
import { makerChecks } from '../../../business/order/makerChecks';
import type { LineLook, OrderSpec } from '../../../business/order/spec';
import { badgesOf, dayOf, volume } from '../../../ComponentLibrary';
import type { OfferLine, OfferOrder } from './order';

/** Only goods of grade H get a rebate. */
async function rebate({ productId, orgCode, offered }: OfferLine) {
  if (offered.batchId_name !== 'H') return undefined;
  const { modelSap, b2bName } = offered.baseProductInfo;
  const goods = { productId, orgId: '', orgCode, isFenXiao: 'N', model: modelSap || b2bName || '' };
  return loadRebate(goods, { pricingGroup: offered.pricingGroupCode });
}

/** The options that the forms of all offers share. */
export const offerSpec = {
  ...fromMaker,
  title: '确认订单',
  choices: makerChoices,
  fields: [rebateField],
  rebate,
  retail: () => true,
  checks: makerChecks<OfferOrder>(),
  approval: 'payPassword',
} satisfies Partial<OrderSpec<OfferOrder>>;

export const offerLineLook = ({ productId, offered }: OfferLine): LineLook => ({
  picture: { productId },
  badges: badgesOf(offered.productLabel, ['免运费', '翎澈']),
  specs: [
    offered.baseProductInfo.z_brand,
    offered.baseProductInfo.z_color,
    volume(offered.loadVolume),
    offered.batchId_name && `批次${offered.batchId_name}`,
  ],
  listPrice: offered.standardPrice,
});

/**
 * The fields of the request, without the goods. Each kind of offer has other names for the end
 * user's fields.
 */
export function offerFields(order: OfferOrder) {
  const { balance, latest } = order;
  const { labelList, sourceId, gender, ...fields } = makerFields(order);
  const day = dayOf(latest);
  return {
    fields: {
      ...fields,
      maxEndDate: day,
      endDate: day,
      rebateAccount: balance.rebateAccount,
      rebateValue: balance.rebate,
    },
    user: { labels: labelTexts(order), sourceId, gender },
  };
}
