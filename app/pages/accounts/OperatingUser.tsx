import { View } from 'react-native';
import type { AccountRight } from '../../api/records/accounts';
import type { Id } from '../../api/records/common';
import {
  accessibleName,
  Button,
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
  addAccount,
  contactOf,
  loadContact,
  loadNewAccount,
  loadRights,
  type Rights,
  type StaffAccount,
  saveRights,
  tickedNames,
  withoutTicks,
} from './people/rights';

const isUserAccount = ({ kind }: StaffAccount) => kind === '用户账号';
const isMainSignedIn = () => session().account?.type === 'main';

const pickRights = (title: string, list: AccountRight[]) =>
  open<AccountRight[]>(answer => (
    <MaskMultiSelect visible title={title} list={list} closeCallBack={answer} />
  ));

/** Sub-accounts can also open the positions, although they shouldn't change them. */
const Positions = ({
  person,
  set,
}: {
  person: StaffAccount;
  set: (changes: Rights['works']) => void;
}) => {
  const text = isUserAccount(person) ? tickedNames(person.works) : '老板';
  const canEdit = isUserAccount(person) && isMainSignedIn();
  return (
    <Button
      {...accessibleName('岗位', text)}
      disabled={!isUserAccount(person)}
      onPress={async () => set((await pickRights('岗位', person.works)) ?? person.works)}
      style={[s.minh(44), s.ptb(10), s.udr, s.uac, s.uje]}
    >
      <Text
        style={[
          { flexShrink: 1 },
          s.fSize(14),
          s.lh(20),
          s.utxr,
          s.color(canEdit && text ? palette.ink : palette.faint),
        ]}
      >
        {text || '请选择'}
      </Text>
      {canEdit && <IconSvg type="iconjinru1" width={16} height={16} newfill={palette.faint} />}
    </Button>
  );
};

const fields = (isUser: boolean): Field<StaffAccount>[] => [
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
    required: isUser ? '岗位不能为空' : undefined,
    rules: [[({ works }) => isUser && !tickedNames(works), '岗位不能为空']],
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
    rules: [[({ email }) => !checkEmail(email.trim()), '邮箱格式不正确']],
  },
];

/** Rights that users choose from a list. Those with a message are required. */
const rightsField = (
  label: string,
  key: keyof Rights,
  errorMessage?: string,
): Field<StaffAccount> => ({
  kind: 'block',
  key,
  rules: errorMessage
    ? [[person => isUserAccount(person) && !tickedNames(person[key]), errorMessage]]
    : [],
  draw: (person, set) => (
    <View style={s.mr(-12)}>
      <MultiSelectText
        title={label}
        required={!!errorMessage}
        numLines={4}
        content={tickedNames(person[key])}
        disabled={!isUserAccount(person) || !isMainSignedIn()}
        clickCallBack={async () =>
          set({ [key]: (await pickRights(label, person[key])) ?? person[key] })
        }
        deleteCallBack={() => set({ [key]: withoutTicks(person[key]) })}
      />
    </View>
  ),
});

const rightsFields: Field<StaffAccount>[] = [
  { ...rightsField('物料组', 'groups', '物料组不能为空'), section: '权限分配' },
  rightsField('角色分配', 'roles', '角色分配不能为空'),
  rightsField('管理仓库', 'warehouses'),
  { ...rightsField('待办', 'todos', '待办不能为空'), section: '消息权限分配' },
  rightsField('通知', 'notices', '通知不能为空'),
];

export interface Params {
  /** "用户账号" or "管理账号". */
  accountType: string;
  account: string;
  /** Missing for a new account. */
  accountId?: Id;
  userName?: string;
  userPhone?: string;
  email?: string;
}

async function load(params: Partial<Params>): Promise<StaffAccount> {
  const { accountId, accountType: kind = '', account = '' } = params;
  const { userName: contactPerson, userPhone: contactTel, email } = params;
  const listedContact = contactOf({ contactPerson, contactTel, email });
  if (accountId) {
    const [rights, currentContact] = await Promise.all([
      loadRights(accountId),
      // If this fails, the contact data from the list are used.
      loadContact(accountId).catch(() => undefined),
    ]);
    return { kind, account, ...(currentContact ?? listedContact), ...rights };
  }
  const newAccount = await loadNewAccount();
  return { kind, account: newAccount.account, ...listedContact, ...newAccount.rights };
}

/** Form to add an account for the dealer's staff, or to change an account's data and rights. */
export default function OperatingUser() {
  const params = useParams<Params>();
  const { accountId, accountType } = params;
  return (
    <FormScreen<StaffAccount, string>
      title={accountId ? '编辑账号' : '新增用户账号'}
      leaving={{ content: '您尚未保存，是否要离开？', cancel: '我再想想' }}
      load={() => load(params)}
      fields={[...fields(accountType === '用户账号'), ...rightsFields]}
      send={values => {
        // Keyboards add a space after a suggested word.
        const person = { ...values, email: values.email.trim() };
        return accountId ? saveRights(accountId, person) : addAccount(person);
      }}
      lookAt={accountId ? undefined : { name: '账号管理', route: 'AccountManagement' }}
      done={answer => (accountId ? answer : '账号添加成功，初始密码通过短信发送到绑定的手机')}
    />
  );
}
