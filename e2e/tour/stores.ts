import type { Line, World } from '../everyPage';

const here = { longitude: 120.46, latitude: 36.1 };

const inApproval = ({ storeRequests }: World) => ({ state: 2, id: storeRequests[0]?.process });

const keeper = ({ accounts }: World) => ({
  data: { ...accounts.find(({ account }) => account === 'demo01'), type: 'user' },
});

const obj = {
  shopId: 700101,
  shopKdvCode: 'S700101',
  fullName: '海岚电器崂山旗舰店',
  shAddress: '山东省青岛市崂山区中韩街道云岭路18号',
};
const selectedItem = { title: '冰箱', code: 'BX' };
const groups = { category: [{ title: '全部', code: 'all' }, selectedItem], selectedItem };
const storeCode = obj.shopKdvCode;

export default [
  ['Mystore'],
  ['Mystore', {}, 'grid'],
  ['Mystore', {}, 'sink'],
  ['MyAddedStores'],
  ['AddStore'],
  ['AddStore', inApproval],
  ['StoreAddressConfirm', { data: here }],
  ['StoreMap', { data: { lon: here.longitude, lat: here.latitude } }],
  ['AccountStores'],
  ['NewStore', keeper],
  ['StoreDetail', { obj }],
  ['StoreEvaluation', { storeCode, storeName: obj.fullName, materialCode: 'BX' }],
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
