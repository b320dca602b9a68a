import { backend, signIn } from '../../../test/backend';
import { methodsOf } from '../../business/order/deliveryMethods';
import { createOrder, type Order } from '../../business/order/order';
import { type Check, check } from '../../components/screen/check';
import { agentChecks } from './agent/checks';
import type { OrderFromAgent } from './agent/order';
import { cartChecks } from './maker/checks';
import type { OrderFromMaker } from './maker/order';

/** The message that the dealer sees, and what is entered then. */
type Step = [message: string, entered: object];

/** Completes an order step by step, and enters only what each message asks for. */
async function complete<O extends Order>(order: O, checks: Check<O>[], steps: Step[]) {
  await signIn(backend());
  for (const [message, values] of steps) {
    await expect(check(order, checks)).rejects.toThrow(message);
    const { chosen } = values as Partial<Order>;
    Object.assign(order, values, { chosen: { ...order.chosen, ...chosen } });
  }
  await check(order, checks);
}

const [pickup, direct] = methodsOf([
  { id: 502001, code: '01' },
  { id: 502004, code: '04', haveDeliveryFee: 1 },
]);
const option = { key: 1, name: '1' };
const region = (key: string) => ({ key, name: key });
const town = (code: string) => ({ regions: { ...emptyOrder.regions, town: region(code) } });

const line = { id: 1, productId: 30_002, orgId: 1102, name: 'XQG80', price: 10, quantity: 2 };
const priced = (retailPrice: string) => ({
  lines: [{ ...line, retailPrice, rule: { type: 1, money: 100, min: 90, max: 120 } }],
});
const emptyOrder: Order = {
  ...createOrder<Order>({ lines: [line], lists: { billTo: [] }, methods: [] }),
  source: undefined,
  labels: [],
};

const addressSteps: Step[] = [
  ['是否国补字段必填，请选择', { subsidy: '0' }],
  ['请选择收货地区', town('110105001000')],
  ['该地区暂不支持直配，请选择其他配送方式', town('370212001000')],
  ['请填写详细地址', { street: '云岭路18号' }],
  ['请填写联系人', { contact: '王芳' }],
];
const userSteps: Step[] = [
  ['请选择用户来源', { source: { id: 1, source: '自然到访' } }],
  ['请选择用户标签', { labels: [{ id: 1, label: '新居' }] }],
];
const priceSteps: Step[] = [
  ['请输入第1件商品的零售价格', priced('130')],
  ['请确认【XQG80】的零售价格', priced('120')],
];

test('cartChecks: ask for each missing field of a routine order', async () => {
  const order = {
    ...emptyOrder,
    shared: true,
    purchaseType: 2,
    byWeek: true,
    needsRemark: true,
    balance: { canUseMoney: 19, totalMoney: 20 },
  } as unknown as OrderFromMaker;
  await complete(order, cartChecks, [
    ['请选择开票户头', { chosen: { billTo: option } }],
    ['请选择统仓地址', { chosen: { address: option } }],
    ['请选择澜岳办事处', { chosen: { office: option } }],
    ['账户余额不足!', { balance: { canUseMoney: 20, totalMoney: 20 } }],
    ['请选择配送方式', { method: { ...direct, msg: '该配送方式暂停' } }],
    ['该配送方式暂停', { method: direct }],
    ...addressSteps,
    ['请填写联系方式', { phone: '1390000000' }],
    ['订单备注必填，请填写财务中台收款认领通知号后10位。', { remark: '0123456789' }],
    ['请选择销量所属门店', { chosen: { store: option } }],
    ...userSteps,
    ...priceSteps,
  ]);
});

test("agentChecks: ask for each missing field in the review of an end user's order", async () => {
  const order = { ...emptyOrder, isForwarded: true } as unknown as OrderFromAgent;
  await complete(
    order,
    agentChecks(() => []),
    [
      ['请选择供应商', { chosen: { supplier: option } }],
      ['请选择入库仓库', { chosen: { warehouse: option } }],
      ['请选择收货地址', { chosen: { address: { key: 501_406, name: '1号库' } } }],
      ['请选择配送方式', { method: pickup }],
      ['审核出库O2O单时仅可选择toC配送，由代理商直发用户', { method: direct }],
      ['请选择销量所属门店', { chosen: { store: { ...option, kdvCode: 'S1' } } }],
      ...addressSteps,
      ['请填写联系方式', { phone: '1390000000' }],
      ...userSteps,
      ['联系方式格式不正确!', { phone: '13900000000' }],
      ...priceSteps,
    ],
  );
});
