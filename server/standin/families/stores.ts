import { isWithin } from '../dates';
import { type Context, type Fields, main, page } from '../kit';
import { image, text } from '../picture';
import { percent, totalsOf } from '../world/figures';
import { lastYear, soldIn } from '../world/storeFigures';
import {
  applyForStore,
  approvalSteps,
  changeRequest,
  finishApprovals,
  requestOf,
  revokeRequest,
} from '../world/storeRequests';
import { brands, type Store } from '../world/stores';

/** The distance in km. A degree is about 100 km here. */
const distance = (store: Store, { longitude, latitude }: Fields) =>
  100 * Math.hypot(store.longitude - longitude, store.latitude - latitude);

const frontPhoto = ({ id, name }: Store) =>
  id % 3 ? image(240, 240, '#CFE8E6', text(name.slice(0, 4), 40, '#00807C')) : '';

/** A store with the field names of lists. */
export function rowOf({ world, account, fields }: Context, store: Store) {
  const { amount, upmarket } = totalsOf(soldIn(world, store, lastYear()));
  return {
    ...store,
    shopId: store.id,
    shopKdvCode: store.kdvCode,
    shopFullName: store.name,
    fullName: store.name,
    shAddress: store.address,
    img: frontPhoto(store),
    isSpecialShop: `${store.isExclusiveShop}`,
    isSinkChannel: `${store.isSinkShop}`,
    isMe: store.keepers.includes(account.id),
    matkls: store.groups.map(code => brands[code as keyof typeof brands]),
    lastyearSales: amount,
    upmarket: percent(upmarket, amount),
    distance: fields.longitude ? distance(store, fields) : undefined,
  };
}

type Row = ReturnType<typeof rowOf>;

const comparators: Record<string, (one: Row, other: Row) => number> = {
  1: (a, b) => (a.distance ?? 0) - (b.distance ?? 0),
  2: (a, b) => b.lastyearSales - a.lastyearSales,
  3: (a, b) => b.upmarket - a.upmarket,
};

/** The stores of the dealer, or those that the maker's staff look after, that match the filters. */
function matchingStores(context: Context) {
  const { world, account, fields } = context;
  finishApprovals(world);
  const { shopFullName = '', gridId, isMine, matkls = [], sortType } = fields;
  const flags = Object.fromEntries(
    (fields.queryParamList ?? []).map(({ field, value }: Fields) => [field, value]),
  );
  const matches = (filter: unknown, value: unknown) => !filter || `${filter}` === `${value}`;
  const rows = world.stores
    .filter(({ customerId }) => gridId || customerId === account.customerId)
    .filter(({ name, kdvCode }) => `${name} ${kdvCode}`.includes(shopFullName))
    .filter(({ groups }) => !matkls.length || groups.some(code => matkls.includes(code)))
    .map(store => rowOf(context, store))
    .filter(
      row =>
        (!isMine || row.isMe) &&
        (!['0', '1'].includes(`${fields.isSinkChannel}`) ||
          matches(`${fields.isSinkChannel}`, row.isSinkChannel)) &&
        matches(flags.isSpecialShop, row.isSpecialShop) &&
        matches(flags.isSinkChannel, row.isSinkChannel) &&
        (fields.isSpecialShop !== '0' || row.isSpecialShop === '0') &&
        matches(fields.provinceId, row.provinceCode) &&
        matches(fields.cityId, row.cityCode) &&
        matches(fields.countyId, row.countyCode) &&
        (!fields.distance || Number(row.distance) <= fields.distance),
    )
    .sort(comparators[sortType] ?? (() => 0));
  const { list, totalPage } = page(rows, fields);
  return { data: { content: list, totalPage, totalRows: rows.length } };
}

const requestIn = ({ world, account, fields }: Context) =>
  requestOf(world, account.customerId, fields.processInstID);

const attachment = (id: unknown) => id && { id, attachPath: `${id}`, attachName: '照片.jpg' };

const requestFamily = main({
  'POST /custShop/addShop.nd': ({ world, account, fields }) => {
    applyForStore(world, account.customerId, fields);
    return { successful: 1 };
  },
  'POST /custShop/editShop.nd': ({ world, account, fields }) => {
    changeRequest(world, requestOf(world, account.customerId, fields.id), fields);
    return { successful: 1 };
  },
  'POST /custShop/cancelShopFlow.nd': context => revokeRequest(requestIn(context)),
  'POST /custShop/getMyShop.nd': context => {
    finishApprovals(context.world);
    const { id, state, sent } = requestIn(context);
    const { headFilesStr, bLFilesStr, ...custAddShopReqDto } = sent;
    return {
      data: {
        checkStatus: state,
        custAddShopReqDto: { ...custAddShopReqDto, id },
        headFilesStr: attachment(headFilesStr),
        blFilesStr: attachment(bLFilesStr),
      },
    };
  },
  'POST /custShop/myAddShopList.nd': ({ world, account, fields }) => {
    finishApprovals(world);
    const { shopFullName = '', shopSearchTerm = '', isSinkChannel, checkStatus } = fields;
    return {
      data: world.storeRequests
        .filter(
          ({ customerId, state, created, sent }) =>
            customerId === account.customerId &&
            (!checkStatus || state === checkStatus) &&
            (!isSinkChannel || `${sent.isSinkShop}` === isSinkChannel) &&
            sent.fullName.includes(shopFullName) &&
            sent.searchTerm.includes(shopSearchTerm) &&
            isWithin(created, fields.createdDateStart, fields.createdDateEnd),
        )
        .map(({ state, sent }) => ({ checkStatus: state, custAddShopReqDto: sent })),
    };
  },
  'POST /flow/queryProcessRoute.nd': context => approvalSteps(context.world, requestIn(context)),
  'POST /flow/queryOptMsgsByProcessInstID.nd': context =>
    requestIn(context).state === '流程中' ? [{ content: '资料齐全，请营销中心复核。' }] : [],
});

/** The accounts that look after a dealer's stores. */
const keeperFamily = main({
  'POST /custShop/getShopList.nd': ({ world, account }) => ({
    data: world.stores
      .filter(({ customerId }) => customerId === account.customerId)
      .map(({ id, name }) => ({ id, fullName: name })),
  }),
  'POST /custShop/getShopListByCustId.nd': ({ world, fields }) => ({
    data: world.stores
      .filter(({ keepers }) => keepers.includes(Number(fields.custAccountId)))
      .map(({ id, name }) => ({ id, fullName: name })),
  }),
  'POST /custShop/saveCustShop.nd': ({ world, account, fields }) => {
    const keeper = Number(fields.custAccountId);
    const ids = `${fields.ids ?? ''}`.split(',');
    for (const store of world.stores.filter(store => store.customerId === account.customerId)) {
      store.keepers = store.keepers.filter(id => id !== keeper);
      if (ids.includes(`${store.id}`)) store.keepers.push(keeper);
    }
    return { msg: '保存成功' };
  },
});

/** Stores, for dealers and for the maker's staff. */
export const storeFamily = [
  ...requestFamily,
  ...keeperFamily,
  ...main({
    'POST /custShop/getShopListByCust.nd': matchingStores,
    'POST /custShop/queryShopListByCust.nd': matchingStores,
    'POST /serviceProvider/findProviderList.nd': ({ fields }) => ({
      data:
        Number(fields.storeId) % 5
          ? [
              {
                serviceProviderName: '青岛海蓝家电服务有限公司',
                storeServiceProviderManagerList: [
                  {
                    serviceProviderManagerName: '徐强',
                    serviceProviderManagerPhone: '13905320066',
                  },
                ],
                storeServiceProviderNpsList: [
                  { serviceProviderManufacturer: '澜岳冰箱', serviceProviderNps: 73.4 },
                  { serviceProviderManufacturer: '澜岳洗衣机', serviceProviderNps: 88 },
                ],
              },
            ]
          : [],
    }),
  }),
];
