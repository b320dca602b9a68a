import { methodsOf } from '../../../business/order/deliveryMethods';
import { createOrder } from '../../../business/order/order';
import type { MakerLine, OrderFromMaker } from './order';
import { cartFieldsOf, orderRequest } from './send';

const line = { id: 5, productId: 11, name: 'XQG', price: 100, quantity: 3 } as MakerLine;
const order = {
  ...createOrder<OrderFromMaker>({
    lines: [line, { ...line, id: 6, productId: 12, quantity: 2, retailPrice: '9.5' }],
    lists: { week: [{ key: '2024-05-06', name: '2024年第19周' }] },
    methods: methodsOf([{ id: 502002, code: '02', check: 1 }]),
  } as never),
  purchaseType: 2,
  early: false,
  useRebate: true,
  addedTown: { key: '370211001000', name: '长江路街道' },
} as OrderFromMaker;

test('orderRequest, cartFieldsOf: convert form values to the fields of the requests', () => {
  expect(orderRequest(order)).toMatchObject({
    endDate: '2024-05-06',
    maxEndDate: '2024-05-06',
    weekName: '2024年第19周',
    orderRebate: 'Y',
    isAllowAdvancdeliver: 0,
    trans: 502002,
    validTown: '370211001000',
    labelList: '',
    sourceId: '',
    gender: '',
    salesShopInfoId: '',
    isCountrySubsidy: '',
  });
  expect(cartFieldsOf(order)).toMatchObject({
    orderCartList: '[{"cartId":5},{"cartId":6,"retailPrice":"9.5"}]',
  });
  expect(orderRequest({ ...order, shared: true, purchaseType: 1 })).toMatchObject({
    validTown: '',
    isAllowAdvancdeliver: '',
  });
});
