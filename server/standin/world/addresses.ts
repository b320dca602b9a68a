import { seedCustomers } from './accounts';
import { materialGroups } from './organisations';
import { regionFields } from './regions';

/** The dealers' warehouses. The second one was entered before towns were required. */
const warehouses = [
  {
    ...regionFields('山东省', '青岛市', '崂山区', '中韩街道'),
    street: '科苑纬一路1号A库',
    contactPerson: '马库管',
    contactPersonTel: '13900000001',
    regionStatus: 'A',
  },
  {
    ...regionFields('山东省', '青岛市', '黄岛区', ''),
    street: '前湾港路仓储园3号库',
    contactPerson: '高师傅',
    contactPersonTel: '13900000002',
    regionStatus: 'B',
  },
];

/** Each dealer has its addresses once for each product family. */
export const seedAddresses = () =>
  seedCustomers().flatMap(customer =>
    materialGroups.flatMap(group =>
      warehouses.map(({ street, ...warehouse }, index) => ({
        id: customer.id * 1000 + group.id * 2 + index,
        code: `D${customer.id}${group.id}${index + 1}`,
        customerId: customer.id,
        matklId: group.id,
        orgId: group.orgId,
        ...warehouse,
        areaCode: warehouse.countyCode,
        shareWarehouseId: '',
        address: `${warehouse.provinceName}${warehouse.cityName}${warehouse.countyName}${warehouse.townName}${street}`,
      })),
    ),
  );
