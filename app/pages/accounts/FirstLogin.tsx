import { useState } from 'react';
import { MainApiClient as api, ask } from '../../api';
import {
  CodeField,
  check,
  Entry,
  KeyboardScroll,
  NavigationService,
  need,
  Page,
  PhoneEntry,
  Pill,
  palette,
  AtomicStyles as s,
  Text,
  Toast,
  useParams,
} from '../../ComponentLibrary';
import { encryptionPwd } from '../../core/CommonUtils';
import { deviceIdentity } from '../../core/deviceIdentity';
import { rememberPage } from '../../core/inFront';
import { checkEmail, checkPhone, passwordValidate } from '../../core/Validators';
import { inputStyle, whitePage } from './signIn/formParts';
import { NewPassword, PasswordRules } from './signIn/NewPassword';
import { phoneChecks, sendCode } from './signIn/sendCode';
import { waitForNewPassword } from './signIn/waitForNewPassword';

export interface Params {
  userName?: string;
  mobile?: string;
  email?: string;
  account?: string;
  ssoLoginToken?: string;
}

/** Form for a first login, with the user's contact data and a new password. */
export default function FirstLogin() {
  const { userName = '', mobile = '', email = '', account = '', ...params } = useParams<Params>();
  const [form, setForm] = useState({
    name: userName,
    phone: mobile,
    code: '',
    email,
    password: '',
    repeated: '',
  });
  const set = (changes: Partial<typeof form>) => setForm(previous => ({ ...previous, ...changes }));

  /** The user isn't signed in yet, so requests use the token from the refused sign-in. */
  const createHeaders = async () => ({
    account,
    ssologintoken: params.ssoLoginToken ?? '',
    loginplant: 'app',
    mobileid: await deviceIdentity(),
  });

  async function send() {
    await check(form.phone, phoneChecks);
    await sendCode({ account, phone: form.phone, msgType: '3' }, await createHeaders());
  }

  async function save() {
    await check(form, [
      need('name', '联系人不能为空'),
      need('phone', '手机号不能为空'),
      [({ phone }) => !checkPhone(phone), '手机号不正确'],
      need('code', '短信验证码不能为空'),
      need('email', '邮箱不能为空'),
      [values => !checkEmail(values.email), '邮箱格式不正确'],
      need('password', '密码不能为空'),
      need('repeated', '确认密码不能为空'),
      [({ password, repeated }) => password !== repeated, '您输入的两次密码不一致'],
      [({ password }) => passwordValidate(password), ''],
    ]);
    const ifStillHere = rememberPage();
    const request = ask(
      api.activeEnterpriseUser_editEnterpriseUsernd_POST,
      {
        name: form.name,
        email: form.email,
        phone: form.phone,
        validationCode: form.code,
        npassword: encryptionPwd(form.password),
        password: encryptionPwd(form.repeated),
      },
      { ok: [0], options: { headers: await createHeaders(), quiet: true } },
    );
    if (await waitForNewPassword(request)) Toast.success('信息保存成功，请重新登录');
    ifStillHere(() => NavigationService.navigate('Login'));
  }

  return (
    <Page title="登录">
      <KeyboardScroll {...whitePage}>
        <Text style={[s.mb(16), s.fSize(18), s.fWeight('600'), s.color(palette.ink)]}>
          请补充或确认联系人信息
        </Text>
        <Entry
          value={form.name}
          onChange={name => set({ name })}
          placeholder="用户名"
          allowsSpaces
          style={inputStyle}
        />
        <PhoneEntry value={form.phone} onChange={phone => set({ phone })} style={inputStyle} />
        <CodeField
          value={form.code}
          onChange={code => set({ code })}
          send={send}
          label="发送验证码"
          style={inputStyle}
        />
        <Entry
          value={form.email}
          onChange={email => set({ email })}
          placeholder="邮箱"
          keyboardType="email-address"
          maxLength={40}
          style={inputStyle}
        />
        <NewPassword value={form} onChange={set} maxLength={30} />
        <Pill label="登录" onPress={save} />
        <PasswordRules />
      </KeyboardScroll>
    </Page>
  );
}
