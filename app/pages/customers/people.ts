import { MainApiClient as api, ask, type Option, options } from '../../api';
import type { Id } from '../../api/records/common';
import type { PersonSaved, PotentialUser } from '../../api/records/potentialUsers';
import { type Field, mustExist, ShownError } from '../../ComponentLibrary';

export const loadUser = async (userId: Id = ''): Promise<PotentialUser> =>
  mustExist(await ask(api.shopPotentialUser_getUsernd_POST, { userId }));

export const labelsOf = ({ userLableList = [] }: PotentialUser) =>
  userLableList.map(({ labelId, labelName }) => ({ id: labelId, label: labelName }));

/** The dealer's employees who look after customers, by account. */
export const loadFollowers = () => options(api.fast_userReport_custAccountIdDictnd_GET);

/** The dealer's stores. With 1, only specialty stores. */
export const loadStoreOptions = (exclusiveShop?: 1) =>
  options(api.comm_querySalesShopInfoListnd_GET, { exclusiveShop }, { from: 'list' });

/** Whether the customer was added on WeChat. */
export const wechatOptions = { no: { key: '0', name: '未加' }, yes: { key: '1', name: '已加' } };

export const genderOptions = (male: string, female: string): Option[] => [
  { key: '1', name: male },
  { key: '2', name: female },
];

/** Resolves with the back end's message, or throws it if the customer wasn't saved. */
export async function messageIfSaved(request: Promise<PersonSaved>): Promise<string> {
  const { type, text } = await request;
  if (type !== 'success') throw new ShownError(text);
  return text;
}

export const fixedField = <V>(key: keyof V & string, label: string, text = ''): Field<V> => ({
  kind: 'pick',
  key,
  label,
  disabled: () => true,
  text: () => text,
  pick: async () => undefined,
});
