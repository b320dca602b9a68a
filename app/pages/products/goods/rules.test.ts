import type { GoodsActivity } from '../../../api/records/products';
import { checkRoom, countdown, phaseOf, quantityIn } from './activity';
import { clock } from './clock';
import type { GoodsRecord } from './records';
import { ownPrice, variantOf } from './rules';
import { miniAt, offsetOf, type ProductSection, sectionAt } from './sections';

const goods = (isFenXiao: 'Y' | 'N', price: GoodsRecord['price']): GoodsRecord => ({
  product: { isFenXiao },
  infoList: [],
  pictures: [],
  versionList: [],
  price,
});
const under = (policyPrice?: number) => ({ id: 1, policyName: '', policyPrice });

test.each([
  ['not told yet', goods('N', undefined), undefined, undefined],
  ['nowhere kept', goods('N', null), undefined, null],
  ['from the maker', goods('N', { standardPrice: 100, retailPrice: 97 }), undefined, 97],
  ['under a policy', goods('N', { retailPrice: 97 }), under(90), 90],
  ['under a policy without a price of its own', goods('N', { retailPrice: 97 }), under(), 97],
  ['under a policy, but not for sale', goods('N', { retailPrice: -1 }), under(90), null],
  ['from an agent', goods('Y', { standardPrice: 104, retailPrice: 125 }), under(90), 104],
  ['unknown to the agent', goods('Y', { retailPrice: 125 }), undefined, null],
])('the price %s', (_, record, policy, price) => {
  expect(ownPrice(record, policy)).toBe(price);
});

test('a page opened with a product code shows that product’s colour', () => {
  const infoList = [{ id: 1 }, { id: 2, color: '白' }];
  const record = { ...goods('N', null), infoList, product: { id: 2 } };
  expect(variantOf(record, '1').id).toBe(1);
  expect(variantOf(record, 'BCD-258')).toEqual({ id: 2, color: '白' });
});

const activity = (least: number, status: Partial<GoodsActivity['status']> = {}): GoodsActivity => ({
  detail: { activityType: '认购', purchaseMinLimitQty: least },
  status: {
    startDate: '2024-05-01 08:00:00',
    endDate: '2024-05-03 08:00:00',
    qty: 200,
    purchaseQty: 0,
    purchaseLimitQty: 10,
    custPurchaseQty: 0,
    ...status,
  },
});

test.each([
  [
    activity(2, { qty: 3, purchaseLimitQty: 5, custPurchaseQty: 4 }),
    1,
    '最小购买数量大于可购买数量!',
  ],
  [activity(1, { qty: 3 }), 4, '购买数量超过剩余数量'],
  [activity(1), 11, '购买数量超过限购数量'],
  [activity(3), 1, undefined],
  // What nobody took is left out, and so is a limit that isn't set.
  [activity(1, { purchaseLimitQty: 5, custPurchaseQty: undefined }), 50, '购买数量超过限购数量'],
  [activity(1, { qty: 3, purchaseQty: undefined }), 4, '购买数量超过剩余数量'],
  [activity(1, { purchaseLimitQty: undefined }), 99, undefined],
])('a subscription of %j for %i', (limits, quantity, refusal) => {
  const check = () => checkRoom(limits, quantity);
  if (refusal) expect(check).toThrow(refusal);
  else expect(check).not.toThrow();
});

test('what is below the smallest quantity counts as that', () => {
  expect([
    quantityIn(activity(3), 1),
    quantityIn(activity(3), 5),
    quantityIn(activity(0), 0),
  ]).toEqual([3, 5, 1]);
});

test('an activity begins and ends by the clock', () => {
  const { status } = activity(1);
  const at = (time: string) => phaseOf(status, new Date(`2024-05-${time}`).getTime());
  expect(at('01T07:59:30')).toEqual({ phase: 'before', left: 30 });
  expect(at('01T08:00:00')).toEqual({ phase: 'running', left: 2 * 86_400 });
  expect(at('03T08:00:00').phase).toBe('over');
  expect([countdown(2 * 86_400 + 3661), countdown(59)]).toEqual(['2天 01:01:01', '00:00:59']);
  expect([75.6, 3600, Number.NaN, Number.POSITIVE_INFINITY].map(clock)).toEqual([
    '01:15',
    '60:00',
    '00:00',
    '00:00',
  ]);
});

test('sections are found by the heights of those above them', () => {
  const shown: ProductSection[] = ['product', 'parameter', 'introduction'];
  const heights = { product: 800, parameter: 400, introduction: 900, evaluate: 300 };
  const at = (offset: number) => sectionAt(heights, shown, offset, 20);
  expect([0, 682, 683, 1082, 1083, 3000].map(at)).toEqual([
    'product',
    'product',
    'parameter',
    'parameter',
    'introduction',
    'introduction',
  ]);
  expect(shown.map(section => offsetOf(heights, shown, section, 20))).toEqual([0, 684, 1084]);
});

test('the small player comes back until it is closed', () => {
  const offsets = [100, 200, 260, 300, 90, 250];
  let mini: ReturnType<typeof miniAt> = 'unarmed';
  const states = offsets.map(offset => {
    mini = miniAt(mini, offset, true);
    return mini;
  });
  expect(states).toEqual(['unarmed', 'armed', 'shown', 'shown', 'armed', 'shown']);
  expect(miniAt('spent', 250, true)).toBe('spent');
  expect(miniAt('armed', 250, false)).toBe('armed');
});
