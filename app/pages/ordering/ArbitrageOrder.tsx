import { MainApiClient as api, ask, raw } from '../../api';
import type { Id } from '../../api/records/common';
import { AccountCard } from '../../business/order/AccountCard';
import { readPlacedOrder } from '../../business/order/maker';
import { regionCodes } from '../../business/order/order';
import { Facts, type Field, money, OrderForm, useParams } from '../../ComponentLibrary';
import { offerFields, offerLineLook, offerSpec } from './offer/form';
import { loadOffer, type OfferOrder, offerMethods, withCurrentPrices } from './offer/order';
import { loadZoneDetail } from './zone';

export interface Params {
  /** Id of the package, and the number of sets. */
  id: Id;
  buyQty: number | string;
  /** The number of pieces of each product in one set. */
  productList: { id: Id; qty?: number | string }[];
}

const setCount = ({ buyQty }: Partial<Params>) => Number(buyQty) || 0;

const loadPackage = ({ id }: Partial<Params>) => loadZoneDetail({ flag: '3', mainId: id });

const loadMethods = offerMethods('5');

async function load(params: Partial<Params>) {
  const { productList = [] } = params;
  const content = await loadPackage(params);
  const pieces = productList.map(({ id, qty }) => [`${id}`, (Number(qty) || 0) * setCount(params)]);
  return loadOffer(content, loadMethods, new Map(pieces as [string, number][]));
}

async function send(order: OfferOrder, params: Partial<Params>) {
  const { fields, user } = offerFields(order);
  const { province, city } = regionCodes(order);
  const request = {
    ...fields,
    id: params.id,
    num: setCount(params),
    provinceId: province,
    cityId: city,
    customerLabel: user.labels,
    customerSource: user.sourceId,
    customerSex: user.gender,
    packageProductList: JSON.stringify(
      order.lines.map(({ id, retailPrice }) => ({ packageProductId: id, retailPrice })),
    ),
  };
  return readPlacedOrder(await ask(api.packageActivity_saveOrdernd_POST, request, raw));
}

/** Orders sets of products that the maker sells together. */
export default function ArbitrageOrder() {
  const params = useParams<Params>();
  const sets: Field<OfferOrder> = {
    key: 'lines',
    kind: 'block',
    draw: () => <Facts rows={[['购买套数', `${setCount(params)}套`]]} />,
  };
  return (
    <OrderForm<OfferOrder>
      {...offerSpec}
      load={() => load(params)}
      loadMethods={loadMethods}
      fields={[sets, ...offerSpec.fields]}
      line={line => ({
        ...offerLineLook(line),
        notes: [`直扣:￥${money(line.offered.straightBuckle)}`],
      })}
      loadCurrent={async ({ lines }) => withCurrentPrices(lines, await loadPackage(params))}
      send={order => send(order, params)}
      back={{ buttonTitle: '返回套购', route: 'ArbitrageList' }}
    >
      {order => <AccountCard order={order} />}
    </OrderForm>
  );
}
