/*
 * Handles a buyer's cart, from adding a product to the data of an order confirmation. The routes
 * find the buyer's own lines in `world.cart` and change those objects in place. `billedLine` joins
 * a line with its product, price and policy, and `confirmation` puts such lines beside the
 * balances and addresses for one organisation and product group. Settlement also records a `bill`
 * of the lines in `world.settled`. Lists in requests are joined by commas, and parallel lists are
 * matched by position.
 */
import dayjs from 'dayjs';
import { day } from '../dates';
import { type Context, main, refuse } from '../kit';
import type { World } from '../world';
import { type Customer, customerOf } from '../world/accounts';
import { balanceOf } from '../world/money';
import type { CartLine } from '../world/orders';
import { totalOf } from '../world/placeOrder';
import { agentPrice, fixedDiscount, makerPrice, toCents } from '../world/prices';
import { channelOf, productOf } from '../world/products';
import { unusedAmount } from '../world/rebates';
import { productCard } from './catalogue';

/**
 * Empty entries are kept so that parallel lists stay aligned: "7,,9" gives three entries. A
 * missing value gives one empty entry, not an empty list.
 */
const ids = (value: unknown) => `${value ?? ''}`.split(',');

/**
 * The organisation comes first, then the group: ids 3 and 202 give "3-202". `confirmation` splits
 * the key in that order, and `showCartList` compares it with `orgAndGroup` from the request.
 */
const keyOf = (world: World, line: CartLine) => {
  const { org, group } = productOf(world, line.productId);
  return `${org.id}-${group.id}`;
};

/**
 * The array is new but holds the cart's own line objects, so changing a line changes the cart.
 */
const ownLines = (world: World, customerId: number) =>
  world.cart.filter(line => line.customerId === customerId);

/** The buyer's cart lines with these ids. Refuses the request if one is missing. */
export function linesOf({ world, account }: Pick<Context, 'world' | 'account'>, lineIds: unknown) {
  const lines = ownLines(world, account.customerId);
  // The result follows the order of the ids, which settlement needs to pair each line with its
  // policy.
  return ids(lineIds).map(
    id =>
      lines.find(line => `${line.id}` === id) ?? refuse('购物车商品已变更，请返回购物车重新下单'),
  );
}

function cartLine(world: World, customer: Customer, line: CartLine) {
  const product = productOf(world, line.productId);
  // The card's `id` is the product's. It moves to `productId` because `id` has to identify the
  // cart line.
  const { id, ...card } = productCard(world, customer, product);
  return {
    ...card,
    id: line.id,
    productId: id,
    quantity: line.quantity,
    materialGroup: product.group.code,
    materialGroupId: product.group.id,
    materialGroupName: product.group.name,
    priceGroup: product.pricingGroupCode,
    standardPrice: product.price,
    loadVolume: product.loadVolume,
    isSell: 'Y',
    picture: `${id}`,
    makeUpType: '',
    policyId: line.policyId ?? '',
  };
}

/** A cart line with its price, under the policy that was chosen for it. */
export function billedLine(world: World, customer: Customer, line: CartLine, policyId?: string) {
  const product = productOf(world, line.productId);
  const policy = product.policies.find(({ id }) => `${id}` === policyId);
  const direct = channelOf(customer, product) === 'N';
  // An unknown policy ends the request, because the fields below would otherwise fall back to
  // their defaults and hide the mismatch.
  if (policyId && !policy) refuse(`【${product.model}】不能使用所选政策`);
  // The limit itself is allowed: with `canQuantity` 5, five units pass and six are refused.
  if (policy && policy.canQuantity < line.quantity)
    refuse(`【${product.model}】超出政策可购买数量`);
  // A direct purchase passes the policy on to the price, while a purchase through an agent takes
  // the agent's price without it.
  const price = direct ? makerPrice(product, policyId) : agentPrice(product);
  // A negative price marks a product without a price. Zero passes.
  if (price < 0) refuse(`【${product.model}】暂无价格，请联系分公司维护价格`);
  // The later fields replace those of `cartLine`, so the policy given in the call wins over the
  // one stored in the line.
  return {
    ...cartLine(world, customer, line),
    price,
    priceGroupName: `${product.group.name}价格组`,
    discount: policy?.discount ?? fixedDiscount,
    reduce: policy?.reduce ?? 0,
    policyId: policyId ?? '',
    policyName: policy?.policyName ?? '',
    specialPriceVcode: policy?.versionCode ?? '',
    total: policy?.total ?? 0,
    canQuantity: policy?.canQuantity ?? 0,
    remain: policy?.remain ?? 0,
  };
}

export type BilledLine = ReturnType<typeof billedLine>;

/** Identifies the shown quantities, prices and policies. An order is refused if they have changed since. */
export const bill = (lines: BilledLine[]) =>
  JSON.stringify(lines.map(({ id, quantity, price, policyId }) => [id, quantity, price, policyId]));

/**
 * A fraction: a total of 1000 gives an advance of 200, and the app receives the rate as 20.
 */
const advanceRate = 0.2;

/** Whether routine orders are paid according to their delivery week, as freezers are. */
const isPaidByWeek = (orgAndGroup: string) => orgAndGroup.endsWith('-202');

/** The data of an order confirmation for these lines. */
export function confirmation(
  world: World,
  customer: Customer,
  orgAndGroup: string,
  lines: BilledLine[],
) {
  // Both parts have to become numbers, since the addresses below are compared with them strictly.
  const [orgId, matklId] = orgAndGroup.split('-').map(Number);
  const total = totalOf(lines);
  const { account, waiting, free } = balanceOf(world, customer.id, orgAndGroup);
  const rebate = unusedAmount(world, customer.id, orgAndGroup);
  const balance = {
    balanceAccount: account,
    waitMoney: waiting,
    canUseMoney: free,
    totalMoney: total,
    rebate,
    rebateAccount: rebate,
    totalAdvanceMoney: toCents(total * advanceRate),
  };
  return {
    orgAndGroup,
    shareFlag: customer.shares ? 'Y' : 'N',
    office: customer.shares ? [{ code: 'QD01', name: '青岛办事处' }] : [],
    cartOrder: {
      orgAndGroup,
      orgId,
      matklId,
      cartMap: { [orgAndGroup]: lines },
      balanceMap: { [orgAndGroup]: balance },
      balanceDTO: balance,
      isPujie: isPaidByWeek(orgAndGroup),
      advancePayRate: advanceRate * 100,
      billToDTOs: [{ id: customer.id * 10 + 1, drawerName: customer.customerName }],
      customerAddressDTOs: world.addresses.filter(
        address =>
          address.customerId === customer.id &&
          address.orgId === orgId &&
          address.matklId === matklId,
      ),
    },
  };
}

/**
 * Adds to the ordinary line of a product or, when `direct` is given, fills its separate line for
 * buying at once. With 2 already in the line, a quantity of 3 gives 5 in the first case and 3 in
 * the second.
 */
function addLine(
  { world, account, fields }: Context,
  quantity: number,
  direct?: { policyId?: string },
) {
  const product = productOf(world, fields.productId);
  if (`${product.org.id}` !== `${fields.orgId}`) refuse('该商品不在所选供应商销售');
  // Missing or non-numeric input arrives as zero or NaN and is refused here, as are fractions. The
  // checks come before the cart is touched, so a refused request adds no line.
  if (!Number.isInteger(quantity) || quantity < 1) refuse('购买数量不正确');
  // A line may lack `boughtNow`, so both sides are made boolean. One product can have an ordinary
  // line and a bought-now line side by side.
  const existingLine = ownLines(world, account.customerId).find(
    line => line.productId === product.id && Boolean(line.boughtNow) === Boolean(direct),
  );
  const line = existingLine ?? {
    id: world.nextId(),
    customerId: account.customerId,
    productId: product.id,
    quantity: 0,
  };
  if (!existingLine) world.cart.push(line);
  // Buying at once sets the quantity; adding to the cart increases it.
  line.quantity = direct ? quantity : line.quantity + quantity;
  // Copies `policyId` even if it is undefined, which clears the policy left by an earlier
  // purchase.
  if (direct) Object.assign(line, { boughtNow: true, ...direct });
  return line;
}

const addToCart = (context: Context) => {
  addLine(context, Number(context.fields.num));
  return { msg: '添加成功' };
};

export const cartFamily = main({
  'POST /cart/addToCart.nd': addToCart,
  'GET /cart/addToCartNew.nd': addToCart,
  'GET /cart/addToCartAddBuy.nd': context => {
    const { world, account, fields } = context;
    const policyId = fields.policyId || undefined;
    const line = addLine(context, Number(fields.qty), { policyId });
    const customer = customerOf(world, account);
    return confirmation(world, customer, keyOf(world, line), [
      billedLine(world, customer, line, policyId),
    ]);
  },
  'GET /cart/getCartNum.nd': ({ world, account }) => ownLines(world, account.customerId).length,

  'GET /cart/cartParam.nd': ({ world, account }) => {
    const keys = new Set(ownLines(world, account.customerId).map(line => keyOf(world, line)));
    const name = (key: string) => {
      const group = world.materialGroups.find(({ id, orgId }) => `${orgId}-${id}` === key);
      const org = world.organisations.find(({ id }) => id === group?.orgId);
      return `${org?.name}-${group?.name}`;
    };
    return { list: [...keys].map(code => ({ code, name: name(code), type: '' })) };
  },
  'GET /cart/showCartList.nd': ({ world, account, fields }) => {
    const customer = customerOf(world, account);
    const lines = ownLines(world, customer.id).filter(
      line => keyOf(world, line) === fields.orgAndGroup,
    );
    const products = lines.map(line => productOf(world, line.productId));
    // Policies are offered for direct purchases, the case in which `billedLine` lets them affect
    // the price.
    const productsWithPolicies = products.filter(
      product => product.policies.length && channelOf(customer, product) === 'N',
    );
    return {
      orgAndGroup: fields.orgAndGroup,
      customerModel: customer,
      cartDTOs: lines.map(line => cartLine(world, customer, line)),
      policyMap: Object.fromEntries(productsWithPolicies.map(({ id, policies }) => [id, policies])),
    };
  },
  'POST /cart/updateQuantity.nd': context => {
    const quantity = Number(context.fields.quantity);
    // Answers 'N' before any line is looked up. After that, `linesOf` checks the ids before the
    // loop starts, so a missing line leaves the quantities unchanged.
    if (!Number.isInteger(quantity) || quantity < 1) return 'N';
    for (const line of linesOf(context, context.fields.cartId)) line.quantity = quantity;
    return 'Y';
  },
  'POST /cart/updateQty.nd': context => {
    const quantities = ids(context.fields.quantity).map(Number);
    // An entry that is empty, zero or not a number keeps the line's quantity: "3,,5" changes the
    // first and third of three lines.
    linesOf(context, context.fields.cartId).forEach((line, index) => {
      line.quantity = quantities[index] || line.quantity;
    });
    return {};
  },
  'POST /cart/deleteProduct.nd': context => {
    const lines = linesOf(context, context.fields.cartIds || context.fields.cartId);
    // `includes` compares by identity, which works because `linesOf` returns the cart's own
    // objects.
    context.world.cart = context.world.cart.filter(line => !lines.includes(line));
    return 'Y';
  },
  'POST /cart/changePolicy.nd': ({ world, fields }) => {
    const { policies } = productOf(world, fields.productId);
    const policy = policies.find(({ id }) => `${id}` === `${fields.versionId}`);
    return policy ? { fixedDiscount: policy.fixedDiscount } : refuse('政策已失效，请重新选择');
  },

  'GET /cart/settlement.nd': ({ world, account, fields }) => {
    const customer = customerOf(world, account);
    const versions = ids(fields.versions);
    // An empty version means no policy. One refused line ends the request before the stored bill
    // is replaced.
    const lines = linesOf({ world, account }, fields.carts).map((line, index) =>
      billedLine(world, customer, line, versions[index] || undefined),
    );
    world.settled.set(customer.id, { bill: bill(lines) });
    return confirmation(world, customer, fields.orgAndGroup, lines);
  },
  'POST /cart/orderWeek.nd': () => ({
    list: [0, 1, 2, 3, 4].map(weeks => {
      // In dayjs, weeks begin on Sunday.
      const monday = dayjs().subtract(1, 'day').startOf('week').add(weeks, 'week').add(1, 'day');
      const first = monday.startOf('year');
      // Counts full weeks since 1 January: Monday 8 January is 7 days later and gives 7 / 7 + 1,
      // week 2.
      const week = Math.floor(monday.diff(first, 'day') / 7) + 1;
      return { code: day(monday), name: `${monday.year()}年第${week}周` };
    }),
  }),
  'POST /cart/moneyByWeek.nd': ({ world, account, fields }) => {
    const purse = `${fields.orgId}-${fields.matkl}`;
    const money = balanceOf(world, account.customerId, purse);
    return {
      balance: {
        balanceAccount: money.account,
        waitMoney: money.waiting,
        rebate: unusedAmount(world, account.customerId, purse),
      },
    };
  },
  'GET /cart/checkChangGuiQtyApp.nd': ({ world, fields }) => {
    const quantities = ids(fields.qtys).map(Number);
    // `index` counts positions before filtering, so it still fits `quantities`. A missing quantity
    // counts as 0 and is too few.
    const tooFew = ids(fields.pids)
      .map(id => productOf(world, id))
      .filter(({ purchaseType }, index) => purchaseType === 2 && (quantities[index] ?? 0) < 2);
    const models = tooFew.map(({ model }) => model).join('、');
    return tooFew.length
      ? { success: '1', msg: `常规采购每个型号至少2台：${models}` }
      : { success: '0' };
  },
  'GET /cart/queryChangGuiQty.nd': ({ fields }) => ({
    list: ids(fields.pids).map(productId => ({ productId, qty: 2 })),
  }),
});
