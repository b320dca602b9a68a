import { type Context, type Fields, main, page, refuse } from '../kit';
import { checkNewPassword, decryptPassword } from '../password';
import { type Account, customerOf, demoAccount, type Rights } from '../world/accounts';
import { dictionary } from '../world/dictionaries';
import { addTodo } from '../world/messages';
import { endSession } from '../world/sessions';
import { warehousesOf } from '../world/stock';
import { sendSms, takeSms } from './signIn';

const roles = [
  { id: 601, name: '采购员' },
  { id: 602, name: '销售员' },
  { id: 603, name: '库管员' },
  { id: 604, name: '财务' },
];

const warehousesFor = ({ world, account }: Context) =>
  warehousesOf(world, account.customerId).map(({ code: id, name }) => ({ id, name }));

/** Another account of the same dealer; those of other dealers can't be reached. */
function colleague({ world, account }: Context, id: unknown): Account {
  const found = world.accounts.find(account => `${account.id}` === `${id}`);
  return found?.customerId === account.customerId ? found : refuse('账号不存在');
}

const ids = (value: unknown): string[] =>
  (Array.isArray(value) ? value : `${value ?? ''}`.split(',')).map(String).filter(Boolean);

const rightsFrom = (fields: Fields): Rights => ({
  works: ids(fields.workIds),
  groups: ids(fields.matklIds),
  roles: ids(fields.roleIds),
  warehouses: ids(fields.wareHouseIds ?? fields.wareIds),
  todos: ids(fields.dealIds),
  notices: ids(fields.noticeIds),
});

const choices = (pid: number) =>
  dictionary(pid).map(({ code, ...entry }) => ({ id: code, ...entry }));

const marked = <Entry extends { id: number | string }>(entries: Entry[], held: string[]) =>
  entries.map(entry => ({ ...entry, isCheck: held.includes(`${entry.id}`) ? 1 : 0 }));

const onlyMain = ({ account }: Context) =>
  account.type === 'main' || refuse('只有管理账号可以操作');

export const accountFamily = main({
  'GET /fast/user/accountList/page.nd': ({ world, account, fields }) =>
    page(
      world.accounts
        .filter(known => known.customerId === account.customerId)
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
  'POST /customer/updateStatus.nd': ask => {
    onlyMain(ask);
    const changed = colleague(ask, ask.fields.id);
    if (changed.type === 'main') return '管理账号不能停用';
    changed.status = ask.fields.status;
    if (changed.status !== 'active') endSession(ask.world, changed.account);
    return 'success';
  },
  'POST /customer/resetPassword.nd': ask => {
    onlyMain(ask);
    const changed = colleague(ask, ask.fields.id);
    if (!changed.mobile) return '该账号未预留手机号';
    changed.password = demoAccount.password;
    return `${changed.mobile}-${changed.email}`;
  },
  'POST /customer/isPassword.nd': ({ account, fields }) =>
    decryptPassword(fields.rowpassword) === account.password || '',
  'POST /customer/editEnterpriseUser.nd': ask => {
    const { fields, account } = ask;
    const changed = colleague(ask, fields.custAccountId);
    if (decryptPassword(fields.rowpassword) !== account.password) return '原密码不匹配';
    const password = decryptPassword(fields.password);
    const broken = checkNewPassword(password, changed.account);
    if (broken) return broken;
    changed.password = password;
    return 'success_pwd';
  },

  'GET /customer/getAccount.nd': ({ world }) => ({ account: `ly${world.nextId()}` }),
  'GET /customer/getMatklAndShopData.nd': ({ world }) => ({
    code: 'success',
    data: {
      baseMatklList: world.materialGroups.map(({ id, name }) => ({ id, matklName: name, name })),
    },
  }),
  'POST /custbasePermission/getCustBaseRoleDataByCustId.nd': ask => ({
    code: 'success',
    data: { roleList: roles, shopCkList: warehousesFor(ask) },
  }),
  'POST /custbasePermission/getCustBasePermissionDataByCustId.nd': ask => {
    const { world, fields } = ask;
    const { rights } = colleague(ask, fields.custAccountId);
    const works = choices(14181287560).map(work => ({
      ...work,
      desc: work.desc === 'true' ? 1 : 0,
    }));
    return {
      code: 'success',
      data: {
        workList: marked(works, rights.works),
        baseMatklList: marked(world.materialGroups, rights.groups),
        roleList: marked(roles, rights.roles),
        shopCkList: marked(warehousesFor(ask), rights.warehouses),
        dealList: marked(choices(102000), rights.todos),
        noticeList: marked(choices(101000), rights.notices),
      },
    };
  },
  'POST /custbasePermission/saveCustBasePermissionList.nd': ask => {
    const { fields } = ask;
    const changed = colleague(ask, fields.custAccountId);
    if (fields.userName === '') refuse('姓名不能为空');
    const { userName, email, phone: mobile } = fields;
    Object.assign(changed, { userName, email, mobile, rights: rightsFrom(fields) });
    return { code: 'success', msg: '保存成功' };
  },
  'POST /customer/addUser.nd': ask => {
    onlyMain(ask);
    const { world, account, fields } = ask;
    if (world.accounts.some(account => account.account === fields.account)) refuse('账号已存在');
    if (world.accounts.some(account => account.mobile === fields.phone))
      refuse('手机号已被其他账号使用');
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
    const accounts = world.accounts.filter(
      known =>
        known.customerId === account.customerId &&
        `${known.account}${known.userName}`.includes(fields.cust ?? ''),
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
    if (!takeSms(world, account.account, fields.type, fields.code)) refuse('验证码错误');
    // The code is needed a second time, together with the reason.
    sendSms(world, account.mobile, account.account, fields.type);
    return {};
  },
  'POST /account/applyCancelAccountNew.nd': ({ world, account, fields }) => {
    if (!takeSms(world, account.account, 'applyCancelAccount', fields.code)) refuse('验证码已失效');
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
    const { list, totalPage } = page(rows, fields);
    return { list, totalPages: totalPage };
  },
});
