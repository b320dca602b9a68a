import { MainApiClient as api, ask } from '../../api';
import type { ShippingAddress } from '../../api/records/cart';
import type { Id } from '../../api/records/common';
import type { Distributor } from '../../api/records/orderForms';
import { lacks, lacksStreet, toDistributor, toUser, when } from '../../business/order/checks';
import type { MakerOrderFields } from '../../business/order/maker';
import type { Address, Order } from '../../business/order/order';
import type { OrderChoice } from '../../business/order/spec';
import { type Check, ShownError } from '../../ComponentLibrary';

const addressesOf = (list: ShippingAddress[] = []): Address[] =>
  list.map(({ id, address }) => ({ key: id, name: address }));

/** With who takes the goods there. Without an answer the dealer enters somebody. */
async function withTaker(address?: Address): Promise<Address | undefined> {
  if (!address) return undefined;
  const asked = ask(api.address_changeCustomerAddressnd_POST, { sendToId: address.key });
  const { contact, phone } = await asked.catch((): Awaited<typeof asked> => ({}));
  return { ...address, contactPerson: contact, contactPersonTel: phone };
}

/** The first distributor and its first address are the choice until the user makes another. */
export async function distributorsIn(found: Distributor[] = [], addresses?: ShippingAddress[]) {
  const distributor = found.map(({ customerInfoId, customerInfoName }) => ({
    key: customerInfoId,
    name: customerInfoName,
  }));
  const distributorAddress = addressesOf(addresses);
  const [usual] = distributorAddress;
  return {
    lists: { distributor, distributorAddress },
    chosen: { distributorAddress: await withTaker(usual) },
  };
}

/** To which distributor, and to which of its addresses, the goods go on. */
export const distributorChoices = <O extends Order & MakerOrderFields>(): OrderChoice<O>[] => [
  {
    kind: 'distributor',
    title: '分销商',
    when: toDistributor,
    async follow({ orgId, matklId, lists, chosen }) {
      const asked = { customerId: chosen.distributor?.key, orgId, matklId };
      const list = addressesOf(await ask(api.address_changeDistributionAddressnd_POST, asked));
      if (!list.length) throw new ShownError('该分销商暂无收货地址', 'info');
      const distributorAddress = await withTaker(list[0]);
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
      const distributorAddress = await withTaker(chosen.distributorAddress);
      return { chosen: { ...chosen, distributorAddress } } as Partial<O>;
    },
  },
];

/** What goes on to a distributor says to whom, and where that is. */
export const lacksDistributor: Check<Order>[] = when(
  toDistributor,
  lacks('distributor', '请选择分销商'),
  lacks('distributorAddress', '请选择分销商地址'),
);

/** A delivery to the end user's home needs the address. */
export const lacksHome: Check<Order>[] = when(toUser, lacksStreet, [
  ({ regions }) => !regions.town,
  '请选择配送地址',
]);

interface Destination {
  address3?: '';
  district?: '';
  address4?: Id;
  address7?: Id;
}

/** To which distributor it goes on. */
export const distributorFields = ({ method, chosen }: Order): Destination =>
  method?.toDistributor
    ? { address4: chosen.distributorAddress?.key, address7: chosen.distributor?.key }
    : {};

/** Where it goes on to; of an end user's address nothing is told with goods for anybody else. */
export const destinationFields = (order: Order): Destination => ({
  ...(!toUser(order) && { address3: '', district: '' }),
  ...distributorFields(order),
});
