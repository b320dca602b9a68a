import { dict } from '../../../api';
import { loadMakerStocks } from '../../../business/goods/pricesAndStock';
import { namedMethods } from '../../../business/order/deliveryMethods';
import { makerLists } from '../../../business/order/maker';
import type { LoadedOrder } from '../../../business/order/order';
import { dayOf, ifNotRefused } from '../../../ComponentLibrary';
import { byKey } from '../../../core/CommonUtils';
import { session } from '../../../core/store';
import { loadDistributorLists } from '../distributor';
import { homeRegions } from '../zone';
import { type Params, type SpecialOrder, specialLines } from './order';
import { zones } from './zones';

/** Without the volumes, the order can still be sent. */
const loadVolumes = (goods: SpecialOrder['goods'], orgId: SpecialOrder['orgId']) =>
  loadMakerStocks(
    goods.map(({ id, productId = id }) => ({ productId, orgId, isFenXiao: 'N', model: '' })),
    'stock',
    session().kdvCode,
  ).then(
    stocks => stocks.map(stock => stock?.loadVolume),
    () => [],
  );

const loadZone = ({ type = 'tehui', shopSelected = '[]', useMainId }: Partial<Params>) =>
  zones[type].load(JSON.parse(shopSelected), useMainId);

/** The selected goods at current prices. */
export async function reloadSpecialLines(order: SpecialOrder, params: Partial<Params>) {
  const { zoneOrder } = await loadZone(params);
  const goods = order.goods.map(product => ({
    ...product,
    ...byKey(zoneOrder.goods, product.id, 'id'),
    counts: product.counts,
  }));
  return { goods, lines: specialLines({ ...order, goods }) };
}

export async function loadSpecial(params: Partial<Params>): Promise<LoadedOrder<SpecialOrder>> {
  const { type = 'tehui' } = params;
  const { content, zoneOrder } = await loadZone(params);
  const { orgId, matklId } = content;
  const isShared = content.shareFlag === 'Y';
  const lists = makerLists({ ...content, office: isShared ? content.office : undefined });
  const [firstAddress] = lists.address ?? [];
  const [stores, distributors, volumes, salesTypes] = await Promise.all([
    ifNotRefused(zones[type].stores({ orgId, matklId })),
    loadDistributorLists(content.custMarketModels, content.marketAddress),
    loadVolumes(zoneOrder.goods, orgId),
    zoneOrder.project && ifNotRefused(dict('projectSalesTypes')),
  ]);
  const selection = { goods: zoneOrder.goods, volumes, sets: 0, project: zoneOrder.project };
  const endDate = dayOf(zoneOrder.endDate);
  return {
    about: [],
    balance: content.balanceDTO ?? {},
    ...zoneOrder,
    ...selection,
    salesType: salesTypes?.[0],
    orgId,
    matklId,
    shared: isShared,
    endDate,
    latest: endDate,
    useRebate: true,
    lines: specialLines(selection),
    lists: { ...lists, ...distributors.lists, store: stores },
    chosen: {
      ...distributors.chosen,
      address: firstAddress?.regionStatus === 'A' ? firstAddress : undefined,
    },
    methods: namedMethods(content.deliveryList),
    regions: homeRegions(content),
  };
}
