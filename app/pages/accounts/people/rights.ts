import { MainApiClient as api, ask, dict, pages } from '../../../api';
import type { AccountRight, SubAccount } from '../../../api/records/accounts';
import type { Id } from '../../../api/records/common';
import { byKey } from '../../../core/CommonUtils';
import type { PageOf } from '../../../core/frames/usePages';
import { isTicked } from '../../../core/popups/ticks';
import { session, setUserInfo } from '../../../core/store';

/** All rights and messages that an account can have. Those that it has are ticked. */
export type Rights = Record<
  'works' | 'groups' | 'roles' | 'warehouses' | 'todos' | 'notices',
  AccountRight[]
>;

const tickedItems = (list: AccountRight[]) => list.filter(isTicked);
export const tickedNames = (list: AccountRight[]) =>
  tickedItems(list)
    .map(item => item.name)
    .join('、');
const tickedIds = (list: AccountRight[]) => tickedItems(list).map(item => item.id);
export const withoutTicks = (list: AccountRight[]) =>
  list.map(item => ({ ...item, isCheck: false }));

const customerId = () => session().customer?.id;

/** The account's rights. Fails for invalid answers, because saving an empty form removes all rights. */
export async function loadRights(accountId: Id): Promise<Rights> {
  const custId = customerId();
  const shops = { field: 't.custShopInfo.id', isvalid: true, logic: '=', title: '门店id' };
  const queryParamList = [{ ...shops, type: 'string', value: custId }];
  const answer = await ask(
    api.custbasePermission_getCustBasePermissionDataByCustIdnd_POST,
    { custId, custAccountId: accountId, queryPage: { pageSize: 10, custId, queryParamList } },
    { ok: ['success'] },
  );
  return {
    works: (answer?.workList ?? []).map(work => ({
      ...work,
      isNotCanSelect: Number(work.desc) === 1,
    })),
    groups: answer?.baseMatklList ?? [],
    roles: answer?.roleList ?? [],
    warehouses: answer?.shopCkList ?? [],
    todos: answer?.dealList ?? [],
    notices: answer?.noticeList ?? [],
  };
}

/** Contact data for the form. The back end may send a phone number as a number. */
export const contactOf = ({ contactPerson, contactTel, email }: Partial<SubAccount>) => ({
  userName: `${contactPerson ?? ''}`,
  phone: `${contactTel ?? ''}`,
  email: email ?? '',
});

/** The current contact data, which a colleague may have changed since the list was loaded. */
export async function loadContact(accountId: Id) {
  const { list }: PageOf<SubAccount> = await pages(api.fast_user_accountList_pagend_GET, {
    pageNo: 1,
    pageSize: 1000,
    custId: customerId(),
  });
  const account = byKey(list, accountId, 'id');
  return account && contactOf(account);
}

const loadDictionaryRights = async (list: Parameters<typeof dict>[0]): Promise<AccountRight[]> =>
  (await dict(list)).map(({ key, name, desc }) => ({ id: key, name, desc }));

/** The dealer's own position, which other accounts can't have. */
const ownerPosition = '14181287854';

/** A login name for a new account, and all rights that it can have. */
export async function loadNewAccount(): Promise<{ account: string; rights: Rights }> {
  const { account } = await ask(api.customer_getAccountnd_GET);
  if (!account) throw new Error('生成人员账号失败');
  const custId = customerId();
  const [works, roleData, todos, notices, materialGroups] = await Promise.all([
    loadDictionaryRights('positions'),
    ask(api.custbasePermission_getCustBaseRoleDataByCustIdnd_POST, {
      custId,
      queryPage: { page: 1, pageSize: 10, custId },
    }),
    loadDictionaryRights('todos'),
    loadDictionaryRights('notifications'),
    ask(api.customer_getMatklAndShopDatand_GET),
  ]);
  return {
    account,
    rights: {
      works: works
        .filter(({ id }) => String(id) !== ownerPosition)
        .map(work => ({ ...work, isNotCanSelect: String(work.desc) === 'true' })),
      groups: (materialGroups ?? []).map(group => ({
        ...group,
        name: group.matklName,
      })),
      roles: roleData?.roleList ?? [],
      warehouses: roleData?.shopCkList ?? [],
      todos,
      notices,
    },
  };
}

export interface StaffAccount extends Rights {
  kind: string;
  account: string;
  userName: string;
  phone: string;
  email: string;
}

export async function saveRights(accountId: Id, person: StaffAccount): Promise<string> {
  const { userName, email, phone } = person;
  const answer: string = await ask(
    api.custbasePermission_saveCustBasePermissionListnd_POST,
    {
      userName,
      email,
      phone,
      operateType: 'edit',
      businessFlag: '0',
      custAccountId: accountId,
      workIds: tickedIds(person.works),
      matklIds: tickedIds(person.groups),
      roleIds: tickedIds(person.roles),
      wareHouseIds: tickedIds(person.warehouses),
      dealIds: tickedIds(person.todos),
      noticeIds: tickedIds(person.notices),
      shopIds: [],
    },
    { ok: ['success'] },
  );
  const { account } = session();
  // Other pages show the signed-in user's own data from the session.
  if (account?.account === person.account)
    setUserInfo({ account: { ...account, userName, email, mobile: phone } });
  return answer;
}

/** Adds an account. This endpoint expects the same data in another format. */
export const addAccount = (person: StaffAccount): Promise<string> =>
  ask(
    api.customer_addUsernd_POST,
    {
      custAccountId: customerId(),
      name: person.userName,
      phone: person.phone,
      email: person.email,
      businessFlag: '0',
      workIds: tickedIds(person.works).join(),
      matklIds: tickedIds(person.groups).join(),
      roleIds: tickedIds(person.roles).join(),
      wareIds: tickedIds(person.warehouses).join(),
      shopIds: '',
      dealIds: tickedIds(person.todos).join(),
      noticeIds: tickedIds(person.notices).join(),
      account: person.account,
    },
    { ok: [0], options: { headers: { 'Content-Type': 'multipart/form-data' } } },
  );
