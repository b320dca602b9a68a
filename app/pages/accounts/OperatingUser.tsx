import type { AccountRight } from '../../api/records/accounts';
import type { Id } from '../../api/records/common';
import {
  accessibleName,
  Button,
  Card,
  type Field,
  FormScreen,
  IconSvg,
  MaskMultiSelect,
  MultiSelectText,
  palette,
  AtomicStyles as s,
  Text,
  useParams,
} from '../../ComponentLibrary';
import { open } from '../../core/popups/open';
import { session } from '../../core/store';
import { checkEmail } from '../../core/Validators';
import {
  addPerson,
  type Colleague,
  cleared,
  contactNow,
  contactOf,
  names,
  newAccount,
  type Rights,
  rightsOf,
  saveRights,
} from './people/rights';

const forUser = ({ kind }: Colleague) => kind === '用户账号';
const byMain = () => session().account?.type === 'main';

const pick = (title: string, list: AccountRight[]) =>
  open<AccountRight[]>(answer => (
    <MaskMultiSelect visible title={title} list={list} closeCallBack={answer} />
  ));

/** Also those may look at the positions who may not change them. */
const Positions = ({
  person,
  set,
}: {
  person: Colleague;
  set: (changes: Rights['works']) => void;
}) => {
  const text = forUser(person) ? names(person.works) : '老板';
  const mine = forUser(person) && byMain();
  return (
    <Button
      {...accessibleName('岗位', text)}
      disabled={!forUser(person)}
      onPress={async () => set((await pick('岗位', person.works)) ?? person.works)}
      style={[s.minh(44), s.ptb(10), s.udr, s.uac, s.uje]}
    >
      <Text
        style={[
          { flexShrink: 1 },
          s.fSize(14),
          s.lh(20),
          s.utxr,
          s.color(mine && text ? palette.ink : palette.faint),
        ]}
      >
        {text || '请选择'}
      </Text>
      {mine && <IconSvg type="iconjinru1" width={16} height={16} newfill={palette.faint} />}
    </Button>
  );
};

const fields = (user: boolean): Field<Colleague>[] => [
  {
    section: '账号基本信息',
    label: '账号类型',
    key: 'kind',
    kind: 'text',
    disabled: () => true,
  },
  { label: '账号', key: 'account', kind: 'text', disabled: () => true },
  {
    label: '岗位',
    key: 'works',
    kind: 'custom',
    required: user ? '岗位不能为空' : undefined,
    rules: [[({ works }) => user && !names(works), '岗位不能为空']],
    draw: (person, set) => <Positions person={person} set={works => set({ works })} />,
  },
  { label: '姓名', key: 'userName', kind: 'text', required: '姓名不能为空' },
  {
    label: '手机',
    key: 'phone',
    kind: 'phone',
    required: '请填写11位的手机号码',
    rules: [[({ phone }) => phone.length !== 11, '请填写11位的手机号码']],
  },
  {
    label: '邮箱',
    key: 'email',
    kind: 'text',
    required: '邮箱不能为空',
    rules: [[({ email }) => !checkEmail(email), '邮箱格式不正确']],
  },
];

interface Row {
  label: string;
  key: keyof Rights;
  missing?: string;
}

const sections: [title: string, rows: Row[]][] = [
  [
    '权限分配',
    [
      { label: '物料组', key: 'groups', missing: '物料组不能为空' },
      { label: '角色分配', key: 'roles', missing: '角色分配不能为空' },
      { label: '管理仓库', key: 'warehouses' },
    ],
  ],
  [
    '消息权限分配',
    [
      { label: '待办', key: 'todos', missing: '待办不能为空' },
      { label: '通知', key: 'notices', missing: '通知不能为空' },
    ],
  ],
];

const needed = sections.flatMap(([, rows]) => rows.filter(({ missing }) => missing));

export interface Params {
  /** "用户账号" or "管理账号". */
  accountType: string;
  account: string;
  /** Without it a new account is made. */
  accountId?: Id;
  userName?: string;
  userPhone?: string;
  email?: string;
}

async function load(params: Partial<Params>): Promise<Colleague> {
  const { accountId, accountType: kind = '', account = '' } = params;
  const { userName: contactPerson, userPhone: contactTel, email } = params;
  const listed = contactOf({ contactPerson, contactTel, email });
  if (accountId) {
    const [rights, now] = await Promise.all([
      rightsOf(accountId),
      // What the list has handed over does, too.
      contactNow(accountId).catch(() => undefined),
    ]);
    return { kind, account, ...(now ?? listed), ...rights };
  }
  const made = await newAccount();
  return { kind, account: made.account, ...listed, ...made.rights };
}

/** Makes an account for one of the dealer's staff, or changes what somebody may do. */
export default function OperatingUser() {
  const params = useParams<Params>();
  const { accountId, accountType } = params;
  return (
    <FormScreen<Colleague, string>
      title={accountId ? '编辑账号' : '新增用户账号'}
      leaving={{ content: '您尚未保存，是否要离开？', cancel: '我再想想' }}
      load={() => load(params)}
      fields={fields(accountType === '用户账号')}
      checks={needed.map(({ key, missing = '' }) => [
        person => forUser(person) && !names(person[key]),
        missing,
      ])}
      send={person => (accountId ? saveRights(accountId, person) : addPerson(person))}
      lookAt={accountId ? undefined : { name: '账号管理', route: 'AccountManagement' }}
      done={answer => (accountId ? answer : '账号添加成功，初始密码通过短信发送到绑定的手机')}
    >
      {(person, set) =>
        sections.map(([title, rows]) => (
          <Card key={title} title={title} style={s.pr(0)}>
            {rows.map(({ label, key, missing }) => (
              <MultiSelectText
                key={key}
                title={label}
                required={!!missing}
                numLines={4}
                content={names(person[key])}
                disabled={!forUser(person) || !byMain()}
                clickCallBack={async () =>
                  set({ [key]: (await pick(label, person[key])) ?? person[key] })
                }
                deleteCallBack={() => set({ [key]: cleared(person[key]) })}
              />
            ))}
          </Card>
        ))
      }
    </FormScreen>
  );
}
