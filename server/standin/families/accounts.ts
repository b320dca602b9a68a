/*
 * Answers the app's requests about a dealer's user accounts, their rights and passwords, and its
 * delivery addresses. The handlers read and change `world.accounts` directly, so a change is there
 * for the next request. Those that get an account id look it up through `colleague`, which keeps
 * them within the caller's dealer. Rights are stored as lists of text ids: `rightsFrom` builds
 * them from a request and `withChecks` turns them back into ticked choices. Cancelling an account
 * takes a fixed order: request a code, check it, which sends another one, then apply with that new
 * code.
 */
import { type Context, type Fields, main, page, refuse } from '../kit';
import { checkNewPassword, decryptPassword } from '../password';
import { type Account, customerOf, demoAccount, type Rights } from '../world/accounts';
import { dictionary } from '../world/dictionaries';
import { addTodo } from '../world/messages';
import { endSession } from '../world/sessions';
import { warehousesOf } from '../world/stock';
import { sendSms, useSmsCode } from './signIn';

/**
 * Rights store these ids as text, so changing an id here silently drops the role from accounts
 * that already have it.
 */
const roles = [
  { id: 601, name: '采购员' },
  { id: 602, name: '销售员' },
  { id: 603, name: '库管员' },
  { id: 604, name: '财务' },
];

/**
 * The warehouse's `code` becomes the `id`, so `rights.warehouses` holds warehouse codes.
 */
const warehousesFor = ({ world, account }: Context) =>
  warehousesOf(world, account.customerId).map(({ code: id, name }) => ({ id, name }));

/** Finds an account of the same dealer. Accounts of other dealers are refused. */
function colleague({ world, account }: Context, id: unknown): Account {
  // Compared as text, because an id from a request may be text while the stored one is a number.
  // The inner `account` hides the caller's only within this callback.
  const match = world.accounts.find(account => `${account.id}` === `${id}`);
  // Here `account` is the caller again. An unknown id and another dealer's id get the same answer,
  // so the caller can't tell them apart.
  return match?.customerId === account.customerId ? match : refuse('账号不存在');
}

/**
 * Takes an array or a comma-separated text: '601,603' gives ['601', '603']. A missing value
 * becomes '', which splits into [''] and is filtered down to an empty list.
 */
const ids = (value: unknown): string[] =>
  (Array.isArray(value) ? value : `${value ?? ''}`.split(',')).map(String).filter(Boolean);

/**
 * A field that is missing from the request gives an empty list, not the earlier rights. `wareIds`
 * is used only if `wareHouseIds` is null or undefined; an empty text there means no warehouses.
 */
const rightsFrom = (fields: Fields): Rights => ({
  works: ids(fields.workIds),
  groups: ids(fields.matklIds),
  roles: ids(fields.roleIds),
  warehouses: ids(fields.wareHouseIds ?? fields.wareIds),
  todos: ids(fields.dealIds),
  notices: ids(fields.noticeIds),
});

/**
 * Moves an entry's `code` to `id`, the key that `withChecks` compares, and keeps its other fields.
 */
const choices = (pid: number) =>
  dictionary(pid).map(({ code, ...entry }) => ({ id: code, ...entry }));

/**
 * Adds `isCheck` to copies, so that shared lists such as `roles` stay unchanged. Ids are compared
 * as text: the number 601 is ticked if the list contains '601'. Checked ids without a matching
 * entry have no effect.
 */
const withChecks = <Entry extends { id: number | string }>(
  entries: Entry[],
  checkedIds: string[],
) => entries.map(entry => ({ ...entry, isCheck: checkedIds.includes(`${entry.id}`) ? 1 : 0 }));

/**
 * Callers ignore the result and rely on `refuse` to end the request, so this has to come before
 * any change.
 */
const requireMainAccount = ({ account }: Context) =>
  account.type === 'main' || refuse('只有管理账号可以操作');

/**
 * The keys combine the HTTP method and path, and the fields in the answers keep the names that the
 * app reads, even where `world` uses others.
 */
export const accountFamily = main({
  'GET /fast/user/accountList/page.nd': ({ world, account, fields }) =>
    page(
      world.accounts
        .filter(user => user.customerId === account.customerId)
        .map(account => ({
          id: account.id,
          accountType: account.type === 'main' ? 'admin' : 'user',
          loginAccount: account.account,
          contactPerson: account.userName,
          contactTel: account.mobile,
          email: account.email,
          status: account.status,
          marketingManagerFlag: account.rights.works.includes('14181287853') ? '1' : '0',
          workNames: choices(14181287560)
            .filter(work => account.rights.works.includes(`${work.id}`))
            .map(work => work.name)
            .join('、'),
        })),
      fields,
    ),
  'POST /customer/updateStatus.nd': context => {
    requireMainAccount(context);
    const user = colleague(context, context.fields.id);
    // Answered as plain text, like the 'success' below, and before the status is touched.
    if (user.type === 'main') return '管理账号不能停用';
    user.status = context.fields.status;
    // Any status other than 'active' also ends the session under this login name. Switching back
    // to 'active' leaves sessions alone.
    if (user.status !== 'active') endSession(context.world, user.account);
    return 'success';
  },
  'POST /customer/resetPassword.nd': context => {
    requireMainAccount(context);
    const user = colleague(context, context.fields.id);
    // Checked before the password changes, so an account without a mobile number keeps its old
    // one.
    if (!user.mobile) return '该账号未预留手机号';
    // The same starting password that `addUser` gives to new accounts.
    user.password = demoAccount.password;
    return `${user.mobile}-${user.email}`;
  },
  'POST /customer/isPassword.nd': ({ account, fields }) =>
    decryptPassword(fields.rowpassword) === account.password || '',
  'POST /customer/editEnterpriseUser.nd': context => {
    const { fields, account } = context;
    const user = colleague(context, fields.custAccountId);
    if (decryptPassword(fields.rowpassword) !== account.password) return '原密码不匹配';
    const password = decryptPassword(fields.password);
    // Needs the decrypted text, since the rules are about what the user typed. A broken rule is
    // itself the answer, and the old password stays in place.
    const brokenRule = checkNewPassword(password, user.account);
    if (brokenRule) return brokenRule;
    user.password = password;
    return 'success_pwd';
  },

  'GET /customer/getAccount.nd': ({ world }) => ({ account: `ly${world.nextId()}` }),
  'GET /customer/getMatklAndShopData.nd': ({ world }) => ({
    code: 'success',
    data: {
      baseMatklList: world.materialGroups.map(({ id, name }) => ({ id, matklName: name, name })),
    },
  }),
  'POST /custbasePermission/getCustBaseRoleDataByCustId.nd': context => ({
    code: 'success',
    data: { roleList: roles, shopCkList: warehousesFor(context) },
  }),
  'POST /custbasePermission/getCustBasePermissionDataByCustId.nd': context => {
    const { world, fields } = context;
    const { rights } = colleague(context, fields.custAccountId);
    // The dictionary keeps `desc` as text, so it is turned into a number: 'true' becomes 1,
    // anything else 0.
    const works = choices(14181287560).map(work => ({
      ...work,
      desc: work.desc === 'true' ? 1 : 0,
    }));
    return {
      code: 'success',
      data: {
        workList: withChecks(works, rights.works),
        baseMatklList: withChecks(world.materialGroups, rights.groups),
        roleList: withChecks(roles, rights.roles),
        shopCkList: withChecks(warehousesFor(context), rights.warehouses),
        dealList: withChecks(choices(102000), rights.todos),
        noticeList: withChecks(choices(101000), rights.notices),
      },
    };
  },
  'POST /custbasePermission/saveCustBasePermissionList.nd': context => {
    const { fields } = context;
    const user = colleague(context, fields.custAccountId);
    // Refused before the assignment, so that nothing is saved halfway.
    if (fields.userName === '') refuse('姓名不能为空');
    const { userName, email, phone: mobile } = fields;
    // Replaces the whole `rights` object, so the request must send the complete lists and not only
    // what has changed.
    Object.assign(user, { userName, email, mobile, rights: rightsFrom(fields) });
    return { code: 'success', msg: '保存成功' };
  },
  'POST /customer/addUser.nd': context => {
    requireMainAccount(context);
    const { world, account, fields } = context;
    // Searches the accounts of all dealers, because a login name must be unique beyond the
    // caller's own dealer. The same goes for the mobile number below.
    if (world.accounts.some(account => account.account === fields.account)) refuse('账号已存在');
    if (world.accounts.some(account => account.mobile === fields.phone))
      refuse('手机号已被其他账号使用');
    // Taken from the main account that creates the user. The shared `customerId` is what makes the
    // two colleagues.
    const { payPassword, loginSystem, marketModels, customerId } = account;
    world.accounts.push({
      id: world.nextId(),
      account: fields.account,
      type: 'sub',
      userName: fields.name,
      mobile: fields.phone,
      email: fields.email,
      jobs: ids(fields.workIds),
      specialShop: 0,
      rights: rightsFrom(fields),
      status: 'active',
      password: demoAccount.password,
      payPassword,
      loginSystem,
      marketModels,
      customerId,
    });
    return { code: '0', msg: '成功' };
  },

  'GET /customer/customerAccount.nd': ({ world, account, fields }) => {
    // Login name and user name are joined, so one search text can match either. Without a search
    // text, '' is contained in every name and the dealer's whole list remains.
    const accounts = world.accounts.filter(
      user =>
        user.customerId === account.customerId &&
        `${user.account}${user.userName}`.includes(fields.cust ?? ''),
    );
    return {
      accountNames: accounts.map(account => account.account).join(','),
      adminAccount: accounts.find(account => account.type === 'main')?.account,
      baseMatklList: world.materialGroups,
      loginSystemList: [],
      custAccountList: accounts.map(account => ({
        id: account.id,
        type: account.type === 'main' ? 'admin' : 'user',
        account: account.account,
        userName: account.userName,
        mdmCode: customerOf(world, account).customerCode,
        mobile: account.mobile,
        email: account.email,
        ip: '',
        businessFlagName: '是',
        loginSystem_name: account.specialShop ? '经销商门户,终端系统' : '经销商门户',
      })),
    };
  },

  'POST /account/sendMsg.nd': ({ world, account, fields }) => {
    sendSms(world, account.mobile, account.account, fields.type);
    return {};
  },
  'POST /account/checkMsg.nd': ({ world, account, fields }) => {
    if (!useSmsCode(world, account.account, fields.type, fields.code)) refuse('验证码错误');
    // The next request sends the code again, together with the reason.
    sendSms(world, account.mobile, account.account, fields.type);
    return {};
  },
  'POST /account/applyCancelAccountNew.nd': ({ world, account, fields }) => {
    // The type is fixed here, so the code must have been sent for 'applyCancelAccount' and not for
    // another purpose.
    if (!useSmsCode(world, account.account, 'applyCancelAccount', fields.code))
      refuse('验证码已失效');
    // The account stays in the list with this status while the to-do asks for its approval.
    // `sourceId` ties the to-do to the account.
    account.status = 'cancelling';
    addTodo(world, account.customerId, {
      group: '102001',
      title: '账号注销待审核',
      content: `${account.userName}申请注销账号${account.account}，请审核。`,
      targetUrl: 'cancellationToDo',
      sourceId: `${account.id}`,
    });
    endSession(world, account.account);
    return {};
  },

  'POST /address/sendToAddressList.nd': ({ world, account, fields }) => {
    const rows = world.addresses
      .filter(address => address.customerId === account.customerId)
      .filter(address => !fields.orgId || `${address.orgId}` === `${fields.orgId}`)
      .map(address => {
        // An address whose organisation or product group isn't found is still listed, just without
        // its code and name.
        const org = world.organisations.find(({ id }) => id === address.orgId);
        const group = world.materialGroups.find(({ id }) => id === address.matklId);
        return {
          id: address.id,
          code: address.code,
          address: address.address,
          province: address.provinceName,
          city: address.cityName,
          area: address.countyName,
          contactPerson: address.contactPerson,
          contactPersonTel: address.contactPersonTel,
          orgCode: org?.code,
          orgTitle: org?.name,
          matklCode: group?.code,
          matklName: group?.name,
        };
      });
    // The list is cut into pages after filtering, so the page count fits the filtered rows. This
    // path calls the count `totalPages`.
    const { list, totalPage } = page(rows, fields);
    return { list, totalPages: totalPage };
  },
});
