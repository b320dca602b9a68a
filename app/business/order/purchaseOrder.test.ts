import { methodsOf } from './deliveryMethods';
import { createOrder, type Order } from './order';
import { purchaseOrder } from './purchaseOrder';

const region = (key: string) => ({ key, name: key });
const [toWarehouse, toUser] = methodsOf([
  { id: 502002, code: '02', check: 1 },
  { id: 502008, code: '08', haveDeliveryFee: 1 },
]);
const order: Order = {
  ...createOrder<Order>({
    lines: [],
    lists: {
      address: [{ key: 7, name: '1号库' }],
      warehouse: [{ key: 'W1', name: '库' }],
      store: [{ key: 3, name: '店', kdvCode: 'S3' }],
    },
    methods: [],
  }),
  street: '云岭路18号',
  subsidy: '0',
  regions: { province: region('37'), town: region('3702') },
  addedTown: region('3701'),
};
const item = { id: 1, productId: 11, name: 'TV', price: 0.1, quantity: 3, retailPrice: '9' };
const requestFor = (method: Order['method']) =>
  JSON.parse(JSON.stringify(purchaseOrder({ ...order, method }, [item], { vexaFlag: false })));

test('purchaseOrder: names the warehouse and no end user for a delivery to the dealer', () => {
  const request = requestFor(toWarehouse);
  expect(request).not.toHaveProperty('townId');
  expect(request).toMatchObject({
    address: '1号库',
    kdvAddressId: 7,
    warehouseId: 'W1',
    validTown: '3701',
    customerLabels: '',
    sourceId: '',
    gender: '',
    storeCode: '',
    isCountrySubsidy: '',
  });
});

test('purchaseOrder: names the end user and the store, but no warehouse, for a direct delivery', () => {
  expect(requestFor(toUser)).toMatchObject({
    address: '云岭路18号',
    kdvAddressId: '',
    warehouseId: '',
    validTown: '',
    customerLabels: '5007817',
    sourceId: 5007684,
    gender: '1',
    storeCode: 'S3',
    isCountrySubsidy: '0',
    haveDeliveryFee: 1,
  });
});

test('purchaseOrder: rounds amounts to cents, and omits regions that were not chosen', () => {
  const { purchaseOrderItem, totalAmount, totalOrderedQty, ...rest } = requestFor(toUser);
  expect([purchaseOrderItem[0].amount, totalAmount, totalOrderedQty]).toEqual([0.3, 0.3, 3]);
  expect(rest).toMatchObject({ provinceId: '37', townId: '3702' });
  expect(rest).not.toHaveProperty('cityId');
});
