/*
 * Lists the store, user and price tag pages for the tour. Several entries share the constants
 * above the list, so that they describe the same store, position and product group. Some routes
 * appear more than once, to show them to other accounts or with a request that is already pending.
 */
import type { Line, World } from '../visitEveryPage';

const position = { longitude: 120.46, latitude: 36.1 };

/**
 * Without any store request the id is undefined, and only the state is passed.
 */
const pendingStore = ({ storeRequests }: World) => ({ state: 2, id: storeRequests[0]?.process });

/**
 * Spreading a missing account adds nothing, so `data` would then hold only the type.
 */
const userParams = ({ accounts }: World) => ({
  data: { ...accounts.find(({ account }) => account === 'demo01'), type: 'user' },
});

const storeParams = {
  shopId: 700101,
  shopKdvCode: 'S700101',
  fullName: '海岚电器崂山旗舰店',
  shAddress: '山东省青岛市崂山区中韩街道云岭路18号',
};
const selectedItem = { title: '冰箱', code: 'BX' };
/**
 * The selected item is the same object as the second category, so the two can't differ.
 */
const groups = { category: [{ title: '全部', code: 'all' }, selectedItem], selectedItem };
const storeCode = storeParams.shopKdvCode;

export default [
  ['Mystore'],
  ['Mystore', {}, 'grid'],
  ['Mystore', {}, 'sink'],
  ['MyAddedStores'],
  ['AddStore'],
  ['AddStore', pendingStore],
  ['StoreAddressConfirm', { data: position }],
  ['StoreMap', { data: { lon: position.longitude, lat: position.latitude } }],
  ['AccountStores'],
  ['NewStore', userParams],
  ['StoreDetail', { obj: storeParams }],
  ['StoreEvaluation', { storeCode, storeName: storeParams.fullName, materialCode: 'BX' }],
  ['StoreSalesDetail', { storeCode, startTime: '2024-01-01', ...groups }],
  ['MaterialGroup', groups],
  ['PeldrinAddUser', { mydata: '7' }],
  ['FourUserIndex'],
  ['StoreDetailWebView', { url: 'http://localhost/' }],
  ['PriceTagManage'],
  ['PriceTagCreate'],
  ['PriceTagHistory'],
  ['PriceTagView', { url: '/kdvapi/priceTag/picture/30001/mid/3089' }],
] satisfies Line[];
