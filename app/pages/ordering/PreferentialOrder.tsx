import { MainApiClient as api, ask, raw } from '../../api';
import type { Id } from '../../api/records/common';
import { AccountCard } from '../../business/order/AccountCard';
import { fromMaker, readPlacedOrder } from '../../business/order/maker';
import type { LineLook } from '../../business/order/spec';
import { joined, OrderForm, phrase, useParams } from '../../ComponentLibrary';
import { byKey } from '../../core/CommonUtils';
import { offerFields, offerLineLook, underOffer } from './offer/form';
import { loadOffer, type OfferLine, type OfferOrder, offerWays, pricedNow } from './offer/order';
import { zoneDetail } from './zone';

interface PickedOfferParams {
  id: Id;
  qty?: number | string;
  reportCode?: string;
  /** How many are left, and until when. */
  surplusCount?: number;
  endDate?: string;
}

export interface Params {
  /** What was picked, joined by ",". */
  ids: string;
  productList: PickedOfferParams[];
}

const methods = offerWays('6');

const offered = ({ ids = '' }: Partial<Params>) => zoneDetail({ flag: '1', mainId: '', ids });

async function load(params: Partial<Params>) {
  const { productList = [] } = params;
  return loadOffer(
    await offered(params),
    methods,
    new Map(productList.map(({ id, qty }) => [`${id}`, Number(qty) || 0])),
  );
}

async function send(order: OfferOrder) {
  const { fields, user } = offerFields(order);
  const { billTo, contact, mobile, orderCode, ...same } = fields;
  const sent = {
    ...same,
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
  return readPlacedOrder(await ask(api.preferential_saveProductnd_POST, sent, raw));
}

/** Orders products that the maker sells for less: single ones, by their grade. */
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
      {...underOffer}
      load={() => load(params)}
      loadMethods={methods}
      line={lookOf}
      fee={{
        ...fromMaker.fee,
        // The same product may stand in several offers.
        items: order =>
          fromMaker.fee
            .items(order)
            .map((item, at) => ({ ...item, salesOrderItemId: order.lines[at]?.id })),
      }}
      loadCurrent={async ({ lines }) => pricedNow(lines, await offered(params))}
      send={send}
      back={{ buttonTitle: '返回等级机', route: 'PreferentialList' }}
    >
      {order => <AccountCard order={order} />}
    </OrderForm>
  );
}
