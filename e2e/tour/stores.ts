import type { Line, World } from '../tour.journey';

const here = { longitude: 120.46, latitude: 36.1 };

const inApproval = ({ storeRequests }: World) => ({ state: 2, id: storeRequests[0]?.process });

const keeper = ({ accounts }: World) => ({
  data: { ...accounts.find(({ account }) => account === 'demo01'), type: 'user' },
});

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
] satisfies Line[];
