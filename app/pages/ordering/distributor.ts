import { MainApiClient as api, ask } from '../../api';
import type { ShippingAddress } from '../../api/records/cart';
import type { Id } from '../../api/records/common';
import type { Distributor } from '../../api/records/orderForms';
import { lacksChoice, lacksStreet, toDistributor, toUser, when } from '../../business/order/checks';
import type { MakerOrderFields } from '../../business/order/maker';
import type { Address, Order } from '../../business/order/order';
import type { OrderChoice } from '../../business/order/spec';
import { type Check, ShownError } from '../../ComponentLibrary';

const addressesOf = (list: ShippingAddress[] = []): Address[] =>
  list.map(({ id, address }) => ({ key: id, name: address }));

/** Adds the contact at the address. If it can't be loaded, the dealer enters a name. */
async function withContact(address?: Address): Promise<Address | undefined> {
  if (!address) return undefined;
  const request = ask(api.address_changeCustomerAddressnd_POST, { sendToId: address.key });
  const { contact, phone } = await request.catch((): Awaited<typeof request> => ({}));
  return { ...address, contactPerson: contact, contactPersonTel: phone };
}

/** The distributors, and the addresses of the first one. */
export async function loadDistributorLists(
  distributors: Distributor[] = [],
  addresses?: ShippingAddress[],
) {
  const distributorOptions = distributors.map(({ customerInfoId, customerInfoName }) => ({
    key: customerInfoId,
    name: customerInfoName,
  }));
  const distributorAddress = addressesOf(addresses);
  const [first] = distributorAddress;
  return {
    lists: { distributor: distributorOptions, distributorAddress },
    chosen: { distributorAddress: await withContact(first) },
  };
}

/** The distributor to whom the goods are forwarded, and its address. */
export const distributorChoices = <O extends Order & MakerOrderFields>(): OrderChoice<O>[] => [
  {
    kind: 'distributor',
    title: '分销商',
    when: toDistributor,
    async follow({ orgId, matklId, lists, chosen }) {
      const query = { customerId: chosen.distributor?.key, orgId, matklId };
      const list = addressesOf(await ask(api.address_changeDistributionAddressnd_POST, query));
      if (!list.length) throw new ShownError('该分销商暂无收货地址', 'info');
      const distributorAddress = await withContact(list[0]);
      return {
        lists: { ...lists, distributorAddress: list },
        chosen: { ...chosen, distributorAddress },
      } as Partial<O>;
    },
  },
  {
    kind: 'distributorAddress',
    title: '分销商地址',
    when: toDistributor,
    async follow({ chosen }) {
      const distributorAddress = await withContact(chosen.distributorAddress);
      return { chosen: { ...chosen, distributorAddress } } as Partial<O>;
    },
  },
];

/** Goods that are forwarded to a distributor need the distributor and its address. */
export const lacksDistributor: Check<Order>[] = when(
  toDistributor,
  lacksChoice('distributor', '请选择分销商'),
  lacksChoice('distributorAddress', '请选择分销商地址'),
);

/** A delivery to an end user needs the address. */
export const lacksUserAddress: Check<Order>[] = when(toUser, lacksStreet, [
  ({ regions }) => !regions.town,
  '请选择配送地址',
]);

interface Destination {
  address3?: '';
  district?: '';
  address4?: Id;
  address7?: Id;
}

/** The distributor to whom the goods are forwarded. */
export const distributorFields = ({ method, chosen }: Order): Destination =>
  method?.toDistributor
    ? { address4: chosen.distributorAddress?.key, address7: chosen.distributor?.key }
    : {};

/** The destination of the goods. The end user's address is empty unless the goods go there. */
export const destinationFields = (order: Order): Destination => ({
  ...(!toUser(order) && { address3: '', district: '' }),
  ...distributorFields(order),
});
