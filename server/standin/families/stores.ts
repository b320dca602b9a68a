import { type Ask, type Fields, main, page } from '../kit';
import { image, text } from '../picture';
import { percent, tally } from '../world/figures';
import { lastYear, soldIn } from '../world/storeFigures';
import { brands, type Store } from '../world/stores';

/** A degree is about 100 km here. */
const distance = (store: Store, { longitude, latitude }: Fields) =>
  100 * Math.hypot(store.longitude - longitude, store.latitude - latitude);

const front = ({ id, name }: Store) =>
  id % 3 ? image(240, 240, '#CFE8E6', text(name.slice(0, 4), 40, '#00807C')) : '';

/** A store as the dealers' lists hold it. */
function rowOf({ world, account, fields }: Ask, store: Store) {
  const { amount, upmarket } = tally(soldIn(world, store, lastYear()));
  return {
    ...store,
    ...{ shopId: store.id, shopKdvCode: store.kdvCode, shopFullName: store.name },
    ...{ fullName: store.name, shAddress: store.address, img: front(store) },
    ...{ isSpecialShop: `${store.isExclusiveShop}`, isSinkChannel: `${store.isSinkShop}` },
    isMe: store.keepers.includes(account.id),
    matkls: store.groups.map(code => brands[code as keyof typeof brands]),
    ...{ lastyearSales: amount, upmarket: percent(upmarket, amount) },
    distance: fields.longitude ? distance(store, fields) : undefined,
  };
}

type Row = ReturnType<typeof rowOf>;

const orders: Record<string, (one: Row, other: Row) => number> = {
  1: (one, other) => (one.distance ?? 0) - (other.distance ?? 0),
  2: (one, other) => other.lastyearSales - one.lastyearSales,
  3: (one, other) => other.upmarket - one.upmarket,
};

/** Those that the dealer has, or that the maker's staff look after, as far as the terms leave them. */
function listed(ask: Ask) {
  const { world, account, fields } = ask;
  const { shopFullName = '', gridId, isMine, matkls = [], sortType } = fields;
  const flags = Object.fromEntries(
    (fields.queryParamList ?? []).map(({ field, value }: Fields) => [field, value]),
  );
  const is = (asked: unknown, own: unknown) => !asked || `${asked}` === `${own}`;
  const rows = world.stores
    .filter(({ customerId }) => gridId || customerId === account.customerId)
    .filter(({ name, kdvCode }) => `${name} ${kdvCode}`.includes(shopFullName))
    .filter(({ groups }) => !matkls.length || groups.some(code => matkls.includes(code)))
    .map(store => rowOf(ask, store))
    .filter(
      row =>
        (!isMine || row.isMe) &&
        (!['0', '1'].includes(`${fields.isSinkChannel}`) ||
          is(`${fields.isSinkChannel}`, row.isSinkChannel)) &&
        is(flags.isSpecialShop, row.isSpecialShop) &&
        is(flags.isSinkChannel, row.isSinkChannel) &&
        (fields.isSpecialShop !== '0' || row.isSpecialShop === '0') &&
        is(fields.provinceId, row.provinceCode) &&
        is(fields.cityId, row.cityCode) &&
        is(fields.countyId, row.countyCode) &&
        (!fields.distance || Number(row.distance) <= fields.distance),
    )
    .sort(orders[sortType] ?? (() => 0));
  const { list, totalPage } = page(rows, fields);
  return { data: { content: list, totalPage, totalRows: rows.length } };
}

/** The stores that dealers sell in, and the maker's staff visit. */
export const storeFamily = main({
  'POST /custShop/getShopListByCust.nd': listed,
  'POST /custShop/queryShopListByCust.nd': listed,
  'POST /serviceProvider/findProviderList.nd': ({ fields }) => ({
    data:
      Number(fields.storeId) % 5
        ? [
            {
              serviceProviderName: '青岛海蓝家电服务有限公司',
              storeServiceProviderManagerList: [
                { serviceProviderManagerName: '徐强', serviceProviderManagerPhone: '13905320066' },
              ],
              storeServiceProviderNpsList: [
                { serviceProviderManufacturer: '澜岳冰箱', serviceProviderNps: 73.4 },
                { serviceProviderManufacturer: '澜岳洗衣机', serviceProviderNps: 88 },
              ],
            },
          ]
        : [],
  }),
});
