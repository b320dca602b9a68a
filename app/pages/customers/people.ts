import { MainApiClient as api, ask, type Option, options } from '../../api';
import type { Id } from '../../api/records/common';
import type { PersonSaved, PotentialUser } from '../../api/records/potentialUsers';
import { type Field, mustExist, ShownError } from '../../ComponentLibrary';

export const userBy = async (userId: Id = ''): Promise<PotentialUser> =>
  mustExist(await ask(api.shopPotentialUser_getUsernd_POST, { userId }));

export const labelsOf = ({ userLableList = [] }: PotentialUser) =>
  userLableList.map(({ labelId, labelName }) => ({ id: labelId, label: labelName }));

/** Those of the dealer's staff who look after customers, by their accounts. */
export const followers = () => options(api.fast_userReport_custAccountIdDictnd_GET);

/** The dealer's stores, or its specialty stores alone. */
export const customerStores = (exclusiveShop?: 1) =>
  options(api.comm_querySalesShopInfoListnd_GET, { exclusiveShop }, { from: 'list' });

/** Whether a store's staff can reach somebody on WeChat. */
export const friends = { no: { key: '0', name: '未加' }, yes: { key: '1', name: '已加' } };

export const sexes = (male: string, female: string): Option[] => [
  { key: '1', name: male },
  { key: '2', name: female },
];

/** Records of people say in a word of their own whether they were accepted, and why not. */
export async function acceptedPerson(asked: Promise<PersonSaved>): Promise<string> {
  const { type, text } = await asked;
  if (type !== 'success') throw new ShownError(text);
  return text;
}

/** A line of a form that can't be changed there. */
export const fixedLine = <V>(key: keyof V & string, label: string, text = ''): Field<V> => ({
  kind: 'pick',
  key,
  label,
  disabled: () => true,
  text: () => text,
  pick: async () => undefined,
});
