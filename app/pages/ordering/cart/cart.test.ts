/*
 * Checks the rules for ordering from the cart: which selections checkout refuses and with which
 * message, which form and parameters the others lead to, and how prices, discounts and totals are
 * worked out. The cases start from one valid line of the maker and change only the fields they are
 * about.
 */
import { checkout } from './checkout';
import { canOrder, cartDiscount, cartPrice, cartTotals } from './lines';
import type { CartRow, CartSection } from './records';

/**
 * A maker's line that can be ordered. Fields in `more` replace whole values, so a case that passes
 * prices must give each price it needs; they aren't merged with the defaults.
 */
const line = (more: Partial<CartRow> = {}): CartRow => ({
  id: 1,
  productId: 11,
  productName: 'BCD-330',
  orgId: 1101,
  orgCode: 'LY10',
  orgName: '澜岳冰箱',
  isFenXiao: 'N',
  purchaseType: 3,
  quantity: 2,
  loadVolume: 0.5,
  prices: { standardPrice: 110, retailPrice: 100, fixedDiscount: 3 },
  ...more,
});
/**
 * The same goods sold by an agent; isFenXiao "Y" makes the difference.
 */
const fromAgent = (agentCode: string, more: Partial<CartRow> = {}) =>
  line({ isFenXiao: 'Y', agentCode, agentName: '宏远', ...more });
/**
 * The code doubles as orgAndGroup in the parameters that checkout returns.
 */
const group = (code: string, ...lines: CartRow[]): CartSection => ({
  code,
  kdvCode: 'V1',
  lines,
  policies: {},
});

/** Lines with a quantity of 0 aren't selected. */
const order = (...groups: CartSection[]) => checkout(groups, ({ quantity }) => quantity > 0);
const unselected = { quantity: 0 };

describe('checkout', () => {
  test.each<[string, CartSection[], string]>([
    ['an empty selection', [group('a', line(unselected))], '请选择商品后再下单！'],
    [
      'products without a purchase type',
      [
        group(
          'a',
          line({ purchaseType: 0 }),
          line({ productName: 'XQG', purchaseType: undefined }),
        ),
      ],
      '此型号【BCD-330、XQG】未维护线下采购类型，请联系分公司！',
    ],
    [
      'two groups of the maker',
      [group('a', line()), group('b', line())],
      '目前不支持跨供应商-物料组下单，请重新选择！',
    ],
    [
      'goods of the maker and of an agent',
      [group('a', line()), group('b', fromAgent('A'))],
      '目前不支持跨供应商下单，请重新选择！',
    ],
    [
      'goods of one agent, if a group also contains goods of another',
      [group('a', fromAgent('A')), group('b', fromAgent('A'), fromAgent('B', unselected))],
      '目前不支持跨供应商下单，请重新选择！',
    ],
    [
      'urgent and routine goods together',
      [group('a', line({ purchaseType: 1 }), line({ purchaseType: 2 }))],
      '不允许跨采购类型下单，请重新选择！',
    ],
  ])('refuses %s', (_, groups, message) => {
    // Given a string, toThrow looks for it within the message of the error.
    expect(() => order(...groups)).toThrow(message);
  });

  // Type 3 goes with either of the others and gives way to it; it remains only if it stands alone.
  test.each([
    [[1, 3], 1],
    [[2, 3], 2],
    [[3], 3],
  ])('turns the purchase types %j into %i', (types, purchaseType) => {
    const lines = types.map(type => line({ purchaseType: type }));
    // The unselected line must not reach cartDTOs, and the second group, with nothing selected,
    // must not count as a second supplier.
    const target = order(
      group('1101-201', ...lines, line(unselected)),
      group('b', line(unselected)),
    );
    expect(target).toEqual({
      route: 'Orderconfirmation',
      params: { purchaseType, orgAndGroup: '1101-201', cartDTOs: lines },
    });
  });

  test('orders several groups of one agent together', () => {
    // Only the first line has an agentKdvCode, which shows that the agent's details are read from
    // the first group.
    const lines = [fromAgent('A', { agentKdvCode: 'V2' }), fromAgent('A', { id: 2 })] as const;
    const { route, params } = order(
      group('a', lines[0], fromAgent('A', unselected)),
      group('b', lines[1]),
    );
    expect(route).toBe('FxOrderconfirmation');
    expect(params).toMatchObject({
      cartDTOs: lines,
      orgAndGroup: 'a',
      classname: '宏远',
      agentKdvCode: 'V2',
    });
  });
});

const policy = { id: 7, policyName: '清库', policyPrice: 90.5 };

// The maker's lines cost the retail price of 100 unless a policy sets 90.5; an agent's line costs
// the standard price of 110. A price of -1 counts as none.
test.each<[string, CartRow, number | undefined]>([
  ['from the maker', line(), 100],
  ['under a policy', line({ policy }), 90.5],
  ['from an agent', fromAgent('A'), 110],
  [
    'without a price for dealers',
    line({ prices: { standardPrice: 110, retailPrice: -1 } }),
    undefined,
  ],
  ['without a price yet', line({ prices: undefined }), undefined],
])('cartPrice: returns the price of a line %s', (_, cartLine, price) => {
  expect(cartPrice(cartLine)).toBe(price);
});

test("canOrder: excludes lines that aren't on sale, or have no price", () => {
  // The retail price alone isn't enough: with a standard price of -1 the line can't be ordered.
  const unpriced = line({ prices: { standardPrice: -1, retailPrice: 100 } });
  const lines = [line(), line({ isSell: 'N' }), line({ prices: undefined }), unpriced];
  expect(lines.map(canOrder)).toEqual([true, false, false, false]);
  expect(cartDiscount(line())).toBe('3');
  // The line's own discount of 4.5 wins over the 3 in its prices. Whole numbers are shown without
  // decimals, others with two.
  expect(cartDiscount(line({ fixedDiscount: 4.5 }))).toBe('4.50');
});

test('cartTotals: use the price that the buyer pays', () => {
  // Free for the buyer at a retail price of 0, though its standard price is 5.
  const freeLine = line({ prices: { standardPrice: 5, retailPrice: 0 } });
  const lines = [line({ policy }), fromAgent('A', { quantity: 3 }), freeLine];
  // 2 × 90.5 + 3 × 110 = 511. The free line's 2 pieces are left out of the quantity, 2 + 3 = 5,
  // but not out of the volume, 7 × 0.5 = 3.5.
  expect(cartTotals(lines, true)).toEqual({ amount: 511, quantity: 5, volume: 3.5 });
  // Now the standard price counts for the policy line, too: 2 × 110 + 3 × 110 = 550. The free
  // line's 2 × 5 isn't added.
  expect(cartTotals(lines, false)).toMatchObject({ amount: 550, quantity: 5 });
});
