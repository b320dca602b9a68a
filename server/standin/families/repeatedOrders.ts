import dayjs from 'dayjs';
import { day } from '../dates';
import { type Context, type Fields, main, refuse } from '../kit';
import type { World } from '../world';
import { type Customer, customerOf, dealerByCode } from '../world/accounts';
import { deliveryMethodsOf } from '../world/delivery';
import { netPolicies } from '../world/prices';
import { type Product, productOf } from '../world/products';
import { regionsIn } from '../world/regions';
import { type BilledLine, bill, billedLine, confirmation } from './cart';
import { submit, versionsOf } from './orders';
import { orderSamples } from './samples';

/** An agent's distributors, and the first one's addresses. The maker can also send the agent's orders there. */
export function distributors(world: World, agent: Customer, orgAndGroup: string) {
  const customers = world.customers.filter(({ parentKdvCode }) => parentKdvCode === agent.kdvCode);
  const addresses = world.addresses.filter(
    ({ customerId, orgId, matklId }) =>
      customerId === customers[0]?.id && `${orgId}-${matklId}` === orgAndGroup,
  );
  return {
    custMarketModelDtos: customers.map(({ id, customerName }) => ({
      customerInfoId: id,
      customerInfoName: customerName,
    })),
    marketAddress: addresses,
  };
}

/** All these orders go to the maker, even if the dealer also buys from an agent. */
const makersCustomer = ({ world, account }: Context): Customer => ({
  ...customerOf(world, account),
  buysFrom: ['maker'],
});

/** The lines of an earlier order, at today's prices. */
function repeatedLines(context: Context, versions: string[]) {
  const { world, account, fields } = context;
  const lastConfirmation = world.settled.get(account.customerId);
  const id = fields.id || fields.orderId || lastConfirmation?.orderId;
  const order =
    world.orders.find(
      order => `${order.id}` === `${id}` && order.customerId === account.customerId,
    ) ?? refuse('订单不存在');
  const lines = order.lines.map((line, index) =>
    billedLine(
      world,
      makersCustomer(context),
      { ...line, customerId: account.customerId },
      versions[index],
    ),
  );
  return { order, lines };
}

/** The lines of an order that doesn't come from the cart. */
function requestedLines(context: Context, versions: string[]) {
  const { world, account, fields } = context;
  const quantities = `${fields.productNumbers}`.split(',').map(Number);
  return `${fields.products}`.split(',').map((id, index) => {
    const { customerId } = account;
    const { id: productId } = productOf(world, id);
    const quantity = quantities[index] ?? 0;
    if (!(quantity > 0)) refuse('购买数量不正确');
    const line = { id: 0, customerId, productId, quantity };
    return billedLine(world, makersCustomer(context), line, versions[index] || undefined);
  });
}

/** Finds a product's own version of a policy that was chosen for another variant of the model. */
const ownVersion = ({ policies }: Product, version = '') =>
  `${policies.find(({ id }) => `${id}`.at(-1) === version.at(-1))?.id ?? ''}`;

const openSettlement = (
  { world, account }: Context,
  orgAndGroup: string,
  lines: BilledLine[],
  details: { orderId?: number; versions?: string[] },
) => {
  world.settled.set(account.customerId, { bill: bill(lines), ...details });
  const customer = customerOf(world, account);
  const { cartOrder, ...content } = confirmation(world, customer, orgAndGroup, lines);
  const [address] = cartOrder.customerAddressDTOs;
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
      defaultAddress: address?.id,
      defaultContcat: address?.contactPerson,
      defaultMobile: address?.contactPersonTel,
      provices: regionsIn('0').map(({ code, name }) => ({
        provinceCode: code,
        provinceName: name,
      })),
      maxDate: day(dayjs().add(30, 'day')),
    },
  };
};

export const repeatedOrderFamily = main({
  'GET /cart/showAnotherOrderList.nd': context => {
    const { order, lines } = repeatedLines(context, []);
    const content = openSettlement(context, order.orgAndGroup, lines, { orderId: order.id });
    const { cartOrder } = content;
    return {
      ...content,
      cartOrder: { ...cartOrder, purchaseCode: order.remark, purchaseType: 2 },
      orderId: order.id,
      salesShopInfoId: '',
    };
  },
  'POST /cart/directBuyInit.nd': context => {
    const { world, fields } = context;
    const products = `${fields.products}`.split(',').map(id => productOf(world, id));
    // Customised models are ordered with a policy. For all others it is chosen later.
    const chosenVersions = versionsOf(fields);
    const versions = products.map((product, index) => ownVersion(product, chosenVersions[index]));
    const lines = requestedLines(context, versions);
    const { org, group } = productOf(world, lines[0]?.productId);
    const policies = products.map(product => [product.id, netPolicies(product)]);
    if (fields.fxKdvCode) dealerByCode(world, fields.fxKdvCode) ?? refuse('分销商不存在');
    return {
      ...openSettlement(context, `${org.id}-${group.id}`, lines, { versions }),
      policyMap: Object.fromEntries(policies),
    };
  },
  'POST /cart/saveAnotherOrder.nd': context => {
    const { world, account, fields } = context;
    if (fields.orderType === '8320') return orderSamples(context);
    const { orderId, versions = [] } = world.settled.get(account.customerId) ?? {};
    const linesWith = (policyVersions: string[]): BilledLine[] =>
      orderId
        ? repeatedLines(context, policyVersions).lines
        : requestedLines(context, policyVersions);
    const chosenVersions = fields.versions ? versionsOf(fields) : versions;
    return submit(context, linesWith(chosenVersions), [], linesWith(versions));
  },
} satisfies Record<string, (context: Context) => Fields>);
