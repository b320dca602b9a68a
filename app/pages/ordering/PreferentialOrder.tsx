import { MainApiClient as api, ask, raw } from '../../api';
import type { Id } from '../../api/records/common';
import { AccountCard } from '../../business/order/AccountCard';
import { fromMaker, readPlacedOrder } from '../../business/order/maker';
import type { LineLook } from '../../business/order/spec';
import { joined, OrderForm, phrase, useParams } from '../../ComponentLibrary';
import { byKey } from '../../core/CommonUtils';
import { offerFields, offerLineLook, offerSpec } from './offer/form';
import {
  loadOffer,
  type OfferLine,
  type OfferOrder,
  offerMethods,
  withCurrentPrices,
} from './offer/order';
import { loadZoneDetail } from './zone';

interface PickedOfferParams {
  id: Id;
  qty?: number | string;
  reportCode?: string;
  /** The remaining quantity, and the last day of the offer. */
  surplusCount?: number;
  endDate?: string;
}

export interface Params {
  /** Ids of the selected products, joined by commas. */
  ids: string;
  productList: PickedOfferParams[];
}

const loadMethods = offerMethods('6');

const loadOffers = ({ ids = '' }: Partial<Params>) =>
  loadZoneDetail({ flag: '1', mainId: '', ids });

async function load(params: Partial<Params>) {
  const { productList = [] } = params;
  return loadOffer(
    await loadOffers(params),
    loadMethods,
    new Map(productList.map(({ id, qty }) => [`${id}`, Number(qty) || 0])),
  );
}

async function send(order: OfferOrder) {
  const { fields, user } = offerFields(order);
  const { billTo, contact, mobile, orderCode, ...otherFields } = fields;
  const request = {
    ...otherFields,
    id: '',
    orgMatkl: `${order.orgId}-${order.matklId}`,
    billToId: billTo,
    contacts: contact,
    contactMobile: mobile,
    purchaseCode: orderCode,
    potentialLabel: user.labels,
    potentialSourceId: user.sourceId,
    gender: user.gender,
    plList: order.lines.map(({ id, quantity, retailPrice }) => ({
      id,
      count: quantity,
      retailPrice,
    })),
  };
  return readPlacedOrder(await ask(api.preferential_saveProductnd_POST, request, raw));
}

/** Orders single products that the maker sells at a discount because of their grade. */
export default function PreferentialOrder() {
  const params = useParams<Params>();
  function lookOf(line: OfferLine): LineLook {
    const { reportCode, surplusCount, endDate } = byKey(params.productList, line.id, 'id') ?? {};
    const notes = [
      reportCode,
      joined('  ', phrase`剩余数量(${surplusCount})`, phrase`结束时间：${endDate}`),
    ];
    return { ...offerLineLook(line), notes };
  }
  return (
    <OrderForm<OfferOrder>
      {...offerSpec}
      load={() => load(params)}
      loadMethods={loadMethods}
      line={lookOf}
      fee={{
        ...fromMaker.fee,
        // Several offers may contain the same product.
        items: order =>
          fromMaker.fee
            .items(order)
            .map((item, index) => ({ ...item, salesOrderItemId: order.lines[index]?.id })),
      }}
      loadCurrent={async ({ lines }) => withCurrentPrices(lines, await loadOffers(params))}
      send={send}
      back={{ buttonTitle: '返回等级机', route: 'PreferentialList' }}
    >
      {order => <AccountCard order={order} />}
    </OrderForm>
  );
}
