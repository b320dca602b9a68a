import type { Line, World } from '../tour.journey';

const phone = (world: World) =>
  world.orders.find(({ sellerId, storeId }) => sellerId === 501 && storeId === 700101)?.phone;

export default [
  ['ReportingAndRepairingAdd2', { type: '1', productArr: [{ installRepairType: 2, num: 1 }] }],
  ['ReportingAndRepairingAdd'],
  [
    'SelectProduct',
    world => ({ installRepairType: 1, userPhone: phone(world), storeKdvCode: 'S700101' }),
  ],
  ['ServiceWorkOrderList'],
] satisfies Line[];
