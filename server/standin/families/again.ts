/*
 * Lets a dealer order outside the cart, either by repeating an earlier order or by buying named
 * products directly. Both first show a confirmation, and `show` keeps its bill, with the order's
 * id or the chosen versions, in `world.settled` for the dealer. `saveAnotherOrder` reads that
 * entry to know which of the two was shown, prices the lines anew and submits them. A confirmation
 * therefore has to come before saving, and a later one replaces it.
 */
import dayjs from 'dayjs';
import { day } from '../dates';
import { type Context, type Fields, main, refuse } from '../kit';
import type { World } from '../world';
import { type Customer, customerOf, dealerByCode } from '../world/accounts';
import { deliveryMethodsOf, netPolicies } from '../world/prices';
import { type Product, productOf } from '../world/products';
import { regionsIn } from '../world/regions';
import { type BilledLine, bill, billedLine, confirmation } from './cart';
import { submit, versionsOf } from './orders';
import { orderSamples } from './samples';

/** Those to whom a dealer can have the maker's goods sent, and their addresses for one family. */
export function distributors(world: World, agent: Customer, orgAndGroup: string) {
  // Distributors are the customers that name this agent's `kdvCode` as their parent.
  const all = world.customers.filter(({ parentKdvCode }) => parentKdvCode === agent.kdvCode);
  // Only the first distributor's addresses are included, and only those for the ordered family.
  // `orgAndGroup` joins both ids with a hyphen, so organisation 5 and group 12 are compared as
  // '5-12'.
  const addresses = world.addresses.filter(
    ({ customerId, orgId, matklId }) =>
      customerId === all[0]?.id && `${orgId}-${matklId}` === orgAndGroup,
  );
  return {
    custMarketModelDtos: all.map(({ id, customerName }) => ({
      customerInfoId: id,
      customerInfoName: customerName,
    })),
    marketAddress: addresses,
  };
}

/** All of this is ordered from the maker, even by dealers who also buy from an agent. */
const makersCustomer = ({ world, account }: Context): Customer => ({
  ...customerOf(world, account),
  buysFrom: ['maker'],
});

/** The lines of an earlier order, priced as of today. */
function again(ask: Context, versions: string[]) {
  const { world, account, fields } = ask;
  const shown = world.settled.get(account.customerId);
  // Saving may not repeat the order's id, so the order that was last shown to this dealer is the
  // last resort.
  const id = fields.id || fields.orderId || shown?.orderId;
  const order =
    world.orders.find(
      order => `${order.id}` === `${id}` && order.customerId === account.customerId,
    ) ?? refuse('订单不存在');
  // Keeps the products and quantities of the old order but bills them afresh. `versions` is
  // matched by position, and a line without an entry is billed with an undefined version.
  const lines = order.lines.map((line, index) =>
    billedLine(
      world,
      makersCustomer(ask),
      { ...line, customerId: account.customerId },
      versions[index],
    ),
  );
  return { order, lines };
}

/** Lines that come from a distributor's request, not from a cart. */
function named(ask: Context, versions: string[]) {
  const { world, account, fields } = ask;
  const quantities = `${fields.productNumbers}`.split(',').map(Number);
  return `${fields.products}`.split(',').map((id, index) => {
    const { customerId } = account;
    const { id: productId } = productOf(world, id);
    const quantity = quantities[index] ?? 0;
    // Written as a negation so that it also catches text that isn't a number: NaN > 0 is false,
    // and so is NaN <= 0.
    if (!(quantity > 0)) refuse('购买数量不正确');
    // The id is 0 because this line has no entry in a cart.
    const line = { id: 0, customerId, productId, quantity };
    return billedLine(world, makersCustomer(ask), line, versions[index] || undefined);
  });
}

/** The variants of a model have its policies under numbers of their own, if they have them. */
const ownVersion = ({ policies }: Product, version = '') =>
  `${policies.find(({ id }) => `${id}`.at(-1) === version.at(-1))?.id ?? ''}`;

const show = (
  { world, account }: Context,
  orgAndGroup: string,
  lines: BilledLine[],
  more: { orderId?: number; versions?: string[] },
) => {
  // There is one entry per dealer, not per user. `more` holds either `orderId` or `versions`, and
  // saving tells the two cases apart by `orderId`.
  world.settled.set(account.customerId, { bill: bill(lines), ...more });
  const customer = customerOf(world, account);
  const { cartOrder, ...content } = confirmation(world, customer, orgAndGroup, lines);
  // The customer's first address supplies the default address and contact. Without an address,
  // these stay undefined.
  const [home] = cartOrder.customerAddressDTOs;
  return {
    ...content,
    cartDTOs: lines,
    cartOrder: {
      ...cartOrder,
      ...distributors(world, customer, orgAndGroup),
      deliveryList: deliveryMethodsOf('02', '01', '04', '05').map(({ id, name }) => ({
        id,
        propertyName: name,
      })),
      defaultDelivery: 502002,
      defaultAddress: home?.id,
      defaultContcat: home?.contactPerson,
      defaultMobile: home?.contactPersonTel,
      provices: regionsIn('0').map(({ code, name }) => ({
        provinceCode: code,
        provinceName: name,
      })),
      maxDate: day(dayjs().add(30, 'day')),
    },
  };
};

export const againFamily = main({
  'GET /cart/showAnotherOrderList.nd': ask => {
    // No versions are passed, because the user hasn't chosen any for a repeated order yet.
    const { order, lines } = again(ask, []);
    const content = show(ask, order.orgAndGroup, lines, { orderId: order.id });
    const { cartOrder } = content;
    return {
      ...content,
      cartOrder: { ...cartOrder, purchaseCode: order.remark, purchaseType: 2 },
      orderId: order.id,
      salesShopInfoId: '',
    };
  },
  'POST /cart/directBuyInit.nd': ask => {
    const { world, fields } = ask;
    const products = `${fields.products}`.split(',').map(id => productOf(world, id));
    // A customised model is chosen with its policy; all others get theirs later.
    const asked = versionsOf(fields);
    // `ownVersion` matches by the last character. If '9003' is asked for and the product has
    // policies 7001 and 7003, the result is '7003'. Without a match it is '', which `named` turns
    // into undefined.
    const versions = products.map((product, index) => ownVersion(product, asked[index]));
    const lines = named(ask, versions);
    // The first product's organisation and group apply to the whole confirmation.
    const { org, group } = productOf(world, lines[0]?.productId);
    const policies = products.map(product => [product.id, netPolicies(product)]);
    // A distributor is optional, but a code that is given must exist.
    if (fields.fxKdvCode) dealerByCode(world, fields.fxKdvCode) ?? refuse('分销商不存在');
    return {
      ...show(ask, `${org.id}-${group.id}`, lines, { versions }),
      policyMap: Object.fromEntries(policies),
    };
  },
  'POST /cart/saveAnotherOrder.nd': ask => {
    const { world, account, fields } = ask;
    // Samples take their own path, before the remembered confirmation is read.
    if (fields.orderType === '8320') return orderSamples(ask);
    // Without a remembered order id, the lines are built from the products in this request.
    const { orderId, versions = [] } = world.settled.get(account.customerId) ?? {};
    const billed = (chosen: string[]): BilledLine[] =>
      orderId ? again(ask, chosen).lines : named(ask, chosen);
    // Versions sent with the request take precedence over those remembered from the confirmation.
    const chosen = fields.versions ? versionsOf(fields) : versions;
    // The lines are billed twice: with the versions chosen now and with the remembered ones.
    // `submit` gets both, and they agree if the request names no versions. Both are computed
    // before `submit` runs, while the remembered entry is still in place.
    return submit(ask, billed(chosen), [], billed(versions));
  },
} satisfies Record<string, (ask: Context) => Fields>);
