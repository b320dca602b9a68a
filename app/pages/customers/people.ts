import { MainApiClient as api, ask, type Option, options } from '../../api';
import type { Id } from '../../api/records/common';
import type { PotentialUser } from '../../api/records/potentialUsers';
import { type Field, found, Refused, type Regions } from '../../ComponentLibrary';
import { session } from '../../core/store';

export const userBy = async (userId: Id = ''): Promise<PotentialUser> =>
  found(await ask(api.shopPotentialUser_getUsernd_POST, { userId }, { pick: 'data' }));

export const labelsOf = ({ userLableList = [] }: PotentialUser) =>
  userLableList.map(({ labelId, labelName }) => ({ id: labelId, label: labelName }));

/** Those of the dealer's staff who look after customers, by their accounts. */
export const followers = () => options(api.fast_userReport_custAccountIdDictnd_GET);

/** The dealer's stores, or its specialty stores alone. */
export const stores = (exclusiveShop?: 1) =>
  options(api.comm_querySalesShopInfoListnd_GET, { exclusiveShop }, { from: 'list' });

/** Whether a store's staff can reach somebody on WeChat. */
export const friends = { no: { key: '0', name: '未加' }, yes: { key: '1', name: '已加' } };

export const sexes = (male: string, female: string): Option[] => [
  { key: '1', name: male },
  { key: '2', name: female },
];

/** Records of people say in a word of their own whether they were accepted, and why not. */
export async function accepted(asked: Promise<{ type: string; text: string }>): Promise<string> {
  const { type, text } = await asked;
  if (type !== 'success') throw new Refused(text);
  return text;
}

/** Where the dealer is: most of its customers live there, too. */
export function dealerRegions(): Regions {
  const { customer } = session();
  const named = (key?: string, name = '') => (key ? { key, name } : undefined);
  return {
    province: named(customer?.currentTradeCode, customer?.currentTradeName),
    city: named(customer?.currentCityCode, customer?.currentCityName),
    district: named(customer?.currentAreaCode, customer?.currentAreaName),
    town: named(customer?.townCode, customer?.townName),
  };
}

/** How forms ask where somebody lives. A region alone is no address, and no address is without one. */
export const homeAddress = {
  label: '用户所在地区',
  title: '收货地址',
  missing: [undefined, '请填写详细地址'] as [undefined, string],
};

/** A line of a form that can't be changed there. */
export const told = <V>(key: keyof V & string, label: string, text = ''): Field<V> => ({
  kind: 'pick',
  key,
  label,
  disabled: () => true,
  text: () => text,
  pick: async () => undefined,
});
