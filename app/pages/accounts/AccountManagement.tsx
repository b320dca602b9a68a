import { MainApiClient as api, ask, pages } from '../../api';
import type { SubAccount } from '../../api/records/accounts';
import {
  type Action,
  Actions,
  Card,
  Facts,
  ListScreen,
  MainButton,
  NavigationService,
  NoteBar,
  notice,
  palette,
  ShownError,
  Tag,
} from '../../ComponentLibrary';
import { session, useStoreState } from '../../core/store';

const isUser = ({ accountType }: SubAccount) => accountType === 'user';
const isManager = ({ accountType }: SubAccount) => accountType === 'admin';
const isActive = ({ status }: SubAccount) => status === 'active';
const kindOf = (row: SubAccount) => (isUser(row) ? '用户账号' : '管理账号');

/** The main account manages those of users. For all others, a change of the password needs the old one. */
const canManage = (row: SubAccount) => session().account?.type === 'main' && isUser(row);

async function resetPassword({ id }: SubAccount) {
  const answer = String(await ask(api.customer_resetPasswordnd_POST, { id }));
  // After a success, the answer is "phone-email" of the account, which may have no e-mail. Otherwise it is the reason.
  if (!/^([^-]*-.+|\d+-)$/.test(answer)) throw new ShownError(answer);
  await notice('密码重置成功！已发送至预留的手机号和邮箱中，请查收！');
}

async function setStatus(status: SubAccount['status'], { id }: SubAccount) {
  const answer = await ask(api.customer_updateStatusnd_POST, { id, status });
  if (answer !== 'success') throw new ShownError(String(answer));
}

/** The accounts of marketing managers include documents that can only be edited on a computer. */
const hasDocuments = ({ marketingManagerFlag }: SubAccount) => String(marketingManagerFlag) === '1';

const edit = (row: SubAccount) =>
  NavigationService.open('OperatingUser', {
    title: `编辑${kindOf(row)}`,
    accountType: kindOf(row),
    accountId: row.id,
    account: row.loginAccount,
    userName: row.contactPerson,
    userPhone: row.contactTel,
    email: row.email,
  });

const actions: Action<SubAccount>[] = [
  { label: '重置密码', when: canManage, send: resetPassword },
  {
    label: '失效',
    when: row => canManage(row) && isActive(row),
    send: row => setStatus('inActive', row),
    done: '操作成功!',
  },
  {
    label: '生效',
    when: row => canManage(row) && !isActive(row),
    send: row => setStatus('active', row),
    done: '操作成功!',
  },
  {
    label: '修改密码',
    when: row => (isUser(row) || isManager(row)) && !canManage(row),
    run: row =>
      NavigationService.open('ChangePassword', { account: row.loginAccount, accountId: row.id }),
  },
  {
    label: '编辑',
    when: row => (isUser(row) || isManager(row)) && !hasDocuments(row),
    run: edit,
    main: true,
  },
  {
    label: '编辑',
    when: row => (isUser(row) || isManager(row)) && hasDocuments(row),
    run: () => notice('该账号岗位包含营销经理相关岗位，涉及业务档案内容，请到PC端操作'),
    main: true,
  },
];

const Status = ({ active }: { active: boolean }) =>
  active ? <Tag text="生效" /> : <Tag text="失效" colour={palette.muted} />;

const AccountCard = ({ row }: { row: SubAccount }) => (
  <Card title={kindOf(row)} right={<Status active={isActive(row)} />}>
    <Facts
      rows={[
        ['账号：', row.loginAccount],
        ['联系人：', [row.contactPerson, row.contactTel].join('-')],
        ['邮箱：', row.email],
        ['岗位：', isUser(row) ? row.workNames : '老板'],
      ]}
    />
    <Actions of={actions} row={row} />
  </Card>
);

const addUserAccount = () =>
  NavigationService.open('OperatingUser', {
    title: '新增用户账号',
    accountType: '用户账号',
    account: '',
    userName: '',
    userPhone: '',
    email: '',
  });

/** The dealer's accounts: those of the owner and of the staff. */
export default function AccountManagement() {
  const { account, customer } = useStoreState(state => state.userModel);
  return (
    <ListScreen<SubAccount>
      title="账号管理"
      header={<NoteBar>管理账号推荐仅老板使用，业务员使用请建用户账号</NoteBar>}
      load={(_, pageNo) =>
        pages(api.fast_user_accountList_pagend_GET, {
          pageNo,
          pageSize: 10,
          custId: customer?.id,
          orderBy: 't.type asc,t.account asc',
        })
      }
      row={row => <AccountCard row={row} />}
      footer={() =>
        account?.type === 'main' && <MainButton label="新增用户账号" onPress={addUserAccount} />
      }
      empty="暂无数据"
      reloadOn="focus"
    />
  );
}
