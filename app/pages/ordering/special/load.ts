import { dict } from '../../../api';
import { loadMakerStocks } from '../../../business/goods/pricesAndStock';
import { namedMethods } from '../../../business/order/deliveryMethods';
import { makerLists } from '../../../business/order/maker';
import type { LoadedOrder } from '../../../business/order/order';
import { dayOf, ifNotRefused } from '../../../ComponentLibrary';
import { byKey } from '../../../core/CommonUtils';
import { session } from '../../../core/store';
import { distributorsIn } from '../distributor';
import { homeOf } from '../zone';
import { type Params, type SpecialOrder, specialLines } from './order';
import { zones } from './zones';

/** An order can do without knowing how much room its goods take. */
const volumesOf = (goods: SpecialOrder['goods'], orgId: SpecialOrder['orgId']) =>
  loadMakerStocks(
    goods.map(({ id, productId = id }) => ({ productId, orgId, isFenXiao: 'N', model: '' })),
    'stock',
    session().kdvCode,
  ).then(
    stocks => stocks.map(stock => stock?.loadVolume),
    () => [],
  );

const contentOf = ({ type = 'tehui', shopSelected = '[]', useMainId }: Partial<Params>) =>
  zones[type].load(JSON.parse(shopSelected), useMainId);

/** The same goods at the prices of now. */
export async function specialNow(order: SpecialOrder, params: Partial<Params>) {
  const { own } = await contentOf(params);
  const goods = order.goods.map(one => ({
    ...one,
    ...byKey(own.goods, one.id, 'id'),
    counts: one.counts,
  }));
  return { goods, lines: specialLines({ ...order, goods }) };
}

export async function loadSpecial(params: Partial<Params>): Promise<LoadedOrder<SpecialOrder>> {
  const { type = 'tehui' } = params;
  const { content, own } = await contentOf(params);
  const { orgId, matklId } = content;
  const shared = content.shareFlag === 'Y';
  const lists = makerLists({ ...content, office: shared ? content.office : undefined });
  const [usual] = lists.address ?? [];
  const [store, distributors, volumes, salesTypes] = await Promise.all([
    ifNotRefused(zones[type].stores({ orgId, matklId })),
    distributorsIn(content.custMarketModels, content.marketAddress),
    volumesOf(own.goods, orgId),
    own.project && ifNotRefused(dict('projectSalesTypes')),
  ]);
  const wanted = { goods: own.goods, volumes, sets: 0, project: own.project };
  const endDate = dayOf(own.endDate);
  return {
    about: [],
    balance: content.balanceDTO ?? {},
    ...own,
    ...wanted,
    salesType: salesTypes?.[0],
    orgId,
    matklId,
    shared,
    endDate,
    latest: endDate,
    useRebate: true,
    lines: specialLines(wanted),
    lists: { ...lists, ...distributors.lists, store },
    chosen: { ...distributors.chosen, address: usual?.regionStatus === 'A' ? usual : undefined },
    methods: namedMethods(content.deliveryList),
    regions: homeOf(content),
  };
}
