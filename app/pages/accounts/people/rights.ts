import { MainApiClient as api, ask, dict, pages } from '../../../api';
import type { AccountRight, SubAccount } from '../../../api/records/accounts';
import type { Id } from '../../../api/records/common';
import { byKey } from '../../../core/CommonUtils';
import type { PageOf } from '../../../core/frames/usePages';
import { isTicked } from '../../../core/popups/ticks';
import { session } from '../../../core/store';

/** What an account may do and is told, as lists of everything with a tick for what it has. */
export type Rights = Record<
  'works' | 'groups' | 'roles' | 'warehouses' | 'todos' | 'notices',
  AccountRight[]
>;

const ticked = (list: AccountRight[]) => list.filter(isTicked);
export const names = (list: AccountRight[]) =>
  ticked(list)
    .map(item => item.name)
    .join('、');
const ids = (list: AccountRight[]) => ticked(list).map(item => item.id);
export const cleared = (list: AccountRight[]) => list.map(item => ({ ...item, isCheck: false }));

const customer = () => session().customer?.id;

/** What an account holds now. An answer that doesn't say so is a failure: saved as it is, it would take all rights away. */
export async function rightsOf(accountId: Id): Promise<Rights> {
  const custId = customer();
  const shops = { field: 't.custShopInfo.id', isvalid: true, logic: '=', title: '门店id' };
  const queryParamList = [{ ...shops, type: 'string', value: custId }];
  const held = await ask(
    api.custbasePermission_getCustBasePermissionDataByCustIdnd_POST,
    { custId, custAccountId: accountId, queryPage: { pageSize: 10, custId, queryParamList } },
    { ok: ['success'] },
  );
  return {
    works: (held?.workList ?? []).map(work => ({
      ...work,
      isNotCanSelect: Number(work.desc) === 1,
    })),
    groups: held?.baseMatklList ?? [],
    roles: held?.roleList ?? [],
    warehouses: held?.shopCkList ?? [],
    todos: held?.dealList ?? [],
    notices: held?.noticeList ?? [],
  };
}

/** How somebody is reached, as the form holds it; digits alone may come as a number. */
export const contactOf = ({ contactPerson, contactTel, email }: Partial<SubAccount>) => ({
  userName: `${contactPerson ?? ''}`,
  phone: `${contactTel ?? ''}`,
  email: email ?? '',
});

/** The same as it is now: a colleague may have changed it since the list was read. */
export async function contactNow(accountId: Id) {
  const { list }: PageOf<SubAccount> = await pages(api.fast_user_accountList_pagend_GET, {
    pageNo: 1,
    pageSize: 1000,
    custId: customer(),
  });
  const account = byKey(list, accountId, 'id');
  return account && contactOf(account);
}

const entries = async (list: Parameters<typeof dict>[0]): Promise<AccountRight[]> =>
  (await dict(list)).map(({ key, name, desc }) => ({ id: key, name, desc }));

/** The position of the dealer itself, which no other account can get. */
const owner = '14181287854';

/** A login name for a new account, and all that it can be given. */
export async function newAccount(): Promise<{ account: string; rights: Rights }> {
  const { account } = await ask(api.customer_getAccountnd_GET);
  if (!account) throw new Error('生成人员账号失败');
  const custId = customer();
  const [works, offered, todos, notices, goods] = await Promise.all([
    entries('positions'),
    ask(api.custbasePermission_getCustBaseRoleDataByCustIdnd_POST, {
      custId,
      queryPage: { page: 1, pageSize: 10, custId },
    }),
    entries('todos'),
    entries('notifications'),
    ask(api.customer_getMatklAndShopDatand_GET),
  ]);
  return {
    account,
    rights: {
      works: works
        .filter(({ id }) => String(id) !== owner)
        .map(work => ({ ...work, isNotCanSelect: String(work.desc) === 'true' })),
      groups: (goods ?? []).map(group => ({
        ...group,
        name: group.matklName,
      })),
      roles: offered?.roleList ?? [],
      warehouses: offered?.shopCkList ?? [],
      todos,
      notices,
    },
  };
}

export interface Colleague extends Rights {
  kind: string;
  account: string;
  userName: string;
  phone: string;
  email: string;
}

export const saveRights = (accountId: Id, person: Colleague): Promise<string> =>
  ask(
    api.custbasePermission_saveCustBasePermissionListnd_POST,
    {
      userName: person.userName,
      email: person.email,
      phone: person.phone,
      operateType: 'edit',
      businessFlag: '0',
      custAccountId: accountId,
      workIds: ids(person.works),
      matklIds: ids(person.groups),
      roleIds: ids(person.roles),
      wareHouseIds: ids(person.warehouses),
      dealIds: ids(person.todos),
      noticeIds: ids(person.notices),
      shopIds: [],
    },
    { ok: ['success'] },
  );

/** The same for an account that isn't there yet, which the back end wants in a form of its own. */
export const addPerson = (person: Colleague): Promise<string> =>
  ask(
    api.customer_addUsernd_POST,
    {
      custAccountId: customer(),
      name: person.userName,
      phone: person.phone,
      email: person.email,
      businessFlag: '0',
      workIds: ids(person.works).join(),
      matklIds: ids(person.groups).join(),
      roleIds: ids(person.roles).join(),
      wareIds: ids(person.warehouses).join(),
      shopIds: '',
      dealIds: ids(person.todos).join(),
      noticeIds: ids(person.notices).join(),
      account: person.account,
    },
    { ok: [0], options: { headers: { 'Content-Type': 'multipart/form-data' } } },
  );
