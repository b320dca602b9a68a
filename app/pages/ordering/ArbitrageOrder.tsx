import { MainApiClient as api, ask, raw } from '../../api';
import type { Id } from '../../api/records/common';
import { AccountCard } from '../../business/order/AccountCard';
import { readPlacedOrder } from '../../business/order/maker';
import { regionCodes } from '../../business/order/order';
import { Facts, type Field, money, OrderForm, useParams } from '../../ComponentLibrary';
import { offerFields, offerLineLook, underOffer } from './offer/form';
import { loadOffer, type OfferOrder, offerWays, pricedNow } from './offer/order';
import { zoneDetail } from './zone';

export interface Params {
  /** The package, and how many sets of it. */
  id: Id;
  buyQty: number | string;
  /** How many of each product make one set. */
  productList: { id: Id; qty?: number | string }[];
}

const setsOf = ({ buyQty }: Partial<Params>) => Number(buyQty) || 0;

const offered = ({ id }: Partial<Params>) => zoneDetail({ flag: '3', mainId: id });

const methods = offerWays('5');

async function load(params: Partial<Params>) {
  const { productList = [] } = params;
  const content = await offered(params);
  const pieces = productList.map(({ id, qty }) => [`${id}`, (Number(qty) || 0) * setsOf(params)]);
  return loadOffer(content, methods, new Map(pieces as [string, number][]));
}

async function send(order: OfferOrder, params: Partial<Params>) {
  const { fields, user } = offerFields(order);
  const { province, city } = regionCodes(order);
  const sent = {
    ...fields,
    id: params.id,
    num: setsOf(params),
    provinceId: province,
    cityId: city,
    customerLabel: user.labels,
    customerSource: user.sourceId,
    customerSex: user.gender,
    packageProductList: JSON.stringify(
      order.lines.map(({ id, retailPrice }) => ({ packageProductId: id, retailPrice })),
    ),
  };
  return readPlacedOrder(await ask(api.packageActivity_saveOrdernd_POST, sent, raw));
}

/** Orders sets of products that the maker sells together. */
export default function ArbitrageOrder() {
  const params = useParams<Params>();
  const sets: Field<OfferOrder> = {
    key: 'lines',
    kind: 'block',
    draw: () => <Facts rows={[['购买套数', `${setsOf(params)}套`]]} />,
  };
  return (
    <OrderForm<OfferOrder>
      {...underOffer}
      load={() => load(params)}
      loadMethods={methods}
      fields={[sets, ...underOffer.fields]}
      line={line => ({
        ...offerLineLook(line),
        notes: [`直扣:￥${money(line.offered.straightBuckle)}`],
      })}
      loadCurrent={async ({ lines }) => pricedNow(lines, await offered(params))}
      send={order => send(order, params)}
      back={{ buttonTitle: '返回套购', route: 'ArbitrageList' }}
    >
      {order => <AccountCard order={order} />}
    </OrderForm>
  );
}
