/*
 * Checks what product cards show (price, stock, sales counts, tags) and the profit calculation,
 * all pure functions that need no screen or server. Each table row gives only the fields that
 * matter to its case, and `product` fills in the rest. Prices and count texts are compared with
 * `toBe`, so an unknown price (undefined) can't pass for a missing one (null).
 */
import type { OfferedProduct } from '../../api/records/products';
import { canCompare, cardPrice, countText, stockTexts, tagsOf } from './card';
import { profitOf } from './profit';

/**
 * The defaults describe goods from the maker whose stock isn't hidden; a row overrides them to
 * reach the other branches.
 */
const product = (fields: Partial<OfferedProduct>) =>
  ({ isFenXiao: 'N', orgCode: 'LY10', ...fields }) as OfferedProduct;

test.each([
  [{}, undefined],
  [{ loadPrice: true, price: 1999.5 }, 1999.5],
  [{ loadPrice: true, price: -1 }, null],
  [{ loadPrice: true, price: '-1' }, null],
  [{ loadPrice: true, price: '' }, null],
  [{ loadPrice: true, price: 0 }, null],
])('cardPrice: %j returns %j', (fields, price) => {
  expect(cardPrice(product(fields))).toBe(price);
});

// NaN counts as unknown and is dropped, while 0 stays. Without a shared stock, `wmrInvQty` is
// ignored even though it is 2.
test.each<[Partial<OfferedProduct>, string[]]>([
  [{ inventory: 0, myNum: 5 }, ['澜岳0', '我的库存5']],
  [{ inventory: 3, myNum: Number.NaN }, ['澜岳3']],
  [{ inventory: 3, orgCode: '118A' }, []],
  [{ isFenXiao: 'Y', agentShareFlag: 'N', invQty: 5, wmrInvQty: 2 }, ['库存5']],
  [{ isFenXiao: 'Y', agentShareFlag: 'Y', invQty: 5, wmrInvQty: 0 }, ['共享仓0', '自有仓5']],
])('stockTexts: %j returns %j', (fields, texts) => {
  expect(stockTexts(product(fields))).toEqual(texts);
});

test.each([
  ['oftenPurchase', '0', '已购0.1w次'],
  ['localHotSale', '0', '热销1.2w台'],
  ['localHotSale', '1', '热销0.1w台'],
  ['new', '0', undefined],
])('countText: on tab %s, with isAgentOperator %s, returns %s', (tab, operator, text) => {
  const sold = product({ tradeCompanySalesQty: 1000, officeSalesQty: 12_345 });
  expect(countText(sold, tab, operator)).toBe(text);
  // 999 is the largest count written in full; 1000 already becomes 0.1w.
  expect(countText(product({ tradeCompanySalesQty: 999 }), 'oftenPurchase', '')).toBe('已购999次');
  expect(countText(product({}), tab, operator)).toBeUndefined();
});

test('tagsOf: omits the kinds of purchase for goods from an agent', () => {
  const shown = {
    productLabelList: [{ name: '新品' }],
    mainModelMap: { name: '1' },
    purchaseType: 3,
  };
  const texts = (fields: Partial<OfferedProduct>) => tagsOf(product(fields)).map(([text]) => text);
  expect(texts(shown)).toEqual(['新品', '重点机型', '常', '急']);
  // Goods from an agent get kind 0, which matches neither tag, although `purchaseType` is still 3.
  expect(texts({ ...shown, isFenXiao: 'Y' })).toEqual(['新品', '重点机型']);
  expect(canCompare(product({ retailPriceL: 1, jdProductPrice: { goodsLink: 'x' } }))).toBe(true);
  expect(canCompare(product({ jdProductPrice: { pagePrice: 1 } }))).toBe(false);
});

// In the last row 29 / 200 is 14.5 percent, which must round up to 15.
test.each([
  [3999, 2999, 1000, 25],
  [2999, 3999, 0, 0],
  [2999, 0, 0, 0],
  [1000.01, 995, 5.01, 1],
  // Without rounding: 14.499999999999998.
  [200, 171, 29, 15],
])(
  'profitOf: retail price %d and billing price %d return profit %d and margin %d',
  (retail, billing, profit, margin) => {
    expect(profitOf(retail, billing)).toEqual({ profit, margin });
  },
);
