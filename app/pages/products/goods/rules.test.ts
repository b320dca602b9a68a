import type { GoodsActivity } from '../../../api/records/products';
import { checkLimits, countdown, phaseOf, raiseToMinimum } from './activity';
import type { GoodsRecord } from './records';
import { unitPrice, variantOf } from './rules';
import { nextMiniPlayer, offsetOf, type ProductSection, sectionAt } from './sections';
import { videoTime } from './videoTime';

const goods = (isFenXiao: 'Y' | 'N', price: GoodsRecord['price']): GoodsRecord => ({
  product: { isFenXiao },
  infoList: [],
  pictures: [],
  versionList: [],
  price,
});
const policyAt = (policyPrice?: number) => ({ id: 1, policyName: '', policyPrice });

test.each([
  ['is undefined until the price is loaded', goods('N', undefined), undefined, undefined],
  ['is null when the back ends have no price', goods('N', null), undefined, null],
  [
    "is the maker's retail price",
    goods('N', { standardPrice: 100, retailPrice: 97 }),
    undefined,
    97,
  ],
  ["is the policy's price", goods('N', { retailPrice: 97 }), policyAt(90), 90],
  [
    'is the retail price when the policy has no price',
    goods('N', { retailPrice: 97 }),
    policyAt(),
    97,
  ],
  [
    "is null for products that aren't for sale, also under a policy",
    goods('N', { retailPrice: -1 }),
    policyAt(90),
    null,
  ],
  [
    "is the agent's standard price",
    goods('Y', { standardPrice: 104, retailPrice: 125 }),
    policyAt(90),
    104,
  ],
  ['is null when the agent has no price', goods('Y', { retailPrice: 125 }), undefined, null],
])('unitPrice: %s', (_, record, policy, price) => {
  expect(unitPrice(record, policy)).toBe(price);
});

test("variantOf: finds a colour by its id; other codes return the product's own", () => {
  const infoList = [{ id: 1 }, { id: 2, color: '白' }];
  const record = { ...goods('N', null), infoList, product: { id: 2 } };
  expect(variantOf(record, '1').id).toBe(1);
  expect(variantOf(record, 'BCD-258')).toEqual({ id: 2, color: '白' });
});

const activity = (
  minimum: number,
  status: Partial<GoodsActivity['status']> = {},
): GoodsActivity => ({
  detail: { activityType: '认购', purchaseMinLimitQty: minimum },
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
  // The back end omits counts of 0 and limits that aren't set.
  [activity(1, { purchaseLimitQty: 5, custPurchaseQty: undefined }), 50, '购买数量超过限购数量'],
  [activity(1, { qty: 3, purchaseQty: undefined }), 4, '购买数量超过剩余数量'],
  [activity(1, { purchaseLimitQty: undefined }), 99, undefined],
])('checkLimits: applies the limits of %j to %i pieces', (limits, quantity, refusal) => {
  const runCheck = () => checkLimits(limits, quantity);
  if (refusal) expect(runCheck).toThrow(refusal);
  else expect(runCheck).not.toThrow();
});

test("raiseToMinimum: returns at least the activity's minimum", () => {
  expect([
    raiseToMinimum(activity(3), 1),
    raiseToMinimum(activity(3), 5),
    raiseToMinimum(activity(0), 0),
  ]).toEqual([3, 5, 1]);
});

test('phaseOf: returns the phase and the seconds until the next one', () => {
  const { status } = activity(1);
  const phaseAt = (time: string) => phaseOf(status, new Date(`2024-05-${time}`).getTime());
  expect(phaseAt('01T07:59:30')).toEqual({ phase: 'before', left: 30 });
  expect(phaseAt('01T08:00:00')).toEqual({ phase: 'running', left: 2 * 86_400 });
  expect(phaseAt('03T08:00:00').phase).toBe('over');
  expect([countdown(2 * 86_400 + 3661), countdown(59)]).toEqual(['2天 01:01:01', '00:00:59']);
  expect([75.6, 3600, Number.NaN, Number.POSITIVE_INFINITY].map(videoTime)).toEqual([
    '01:15',
    '60:00',
    '00:00',
    '00:00',
  ]);
});

test('sectionAt, offsetOf: add up the heights of the sections above', () => {
  const visibleSections: ProductSection[] = ['product', 'parameter', 'introduction'];
  const heights = { product: 800, parameter: 400, introduction: 900, evaluate: 300 };
  const sectionAtOffset = (offset: number) => sectionAt(heights, visibleSections, offset, 20);
  expect([0, 682, 683, 1082, 1083, 3000].map(sectionAtOffset)).toEqual([
    'product',
    'product',
    'parameter',
    'parameter',
    'introduction',
    'introduction',
  ]);
  expect(visibleSections.map(section => offsetOf(heights, visibleSections, section, 20))).toEqual([
    0, 684, 1084,
  ]);
});

test('nextMiniPlayer: shows the mini player whenever the user scrolls down, until it is closed', () => {
  const offsets = [100, 200, 260, 300, 90, 250];
  let mini: ReturnType<typeof nextMiniPlayer> = 'unarmed';
  const states = offsets.map(offset => {
    mini = nextMiniPlayer(mini, offset, true);
    return mini;
  });
  expect(states).toEqual(['unarmed', 'armed', 'shown', 'shown', 'armed', 'shown']);
  expect(nextMiniPlayer('spent', 250, true)).toBe('spent');
  expect(nextMiniPlayer('armed', 250, false)).toBe('armed');
});
