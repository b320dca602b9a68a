import { useState } from 'react';
import { MainApiClient as api, ask } from '../../api';
import {
  check,
  KeyboardScroll,
  NavigationService,
  need,
  Pill,
  palette,
  AtomicStyles as s,
  Text,
  Toast,
  useParams,
} from '../../ComponentLibrary';
import { encryptionPwd } from '../../core/CommonUtils';
import { rememberPage } from '../../core/inFront';
import { isAcceptedCode } from '../../core/request';
import { passwordValidate } from '../../core/Validators';
import { LogoPage } from './signIn/LogoPage';
import { NewPassword, PasswordRules } from './signIn/NewPassword';
import { ground } from './signIn/parts';
import { setPassword } from './signIn/setPassword';

export interface Params {
  account?: string;
  msgCode?: string;
  /** Present when the user was recognised by the merchant's data in place of a phone. */
  type?: string;
  custLoginName?: string;
  custFullName?: string;
  custLegalPerson?: string;
}

/** A refusal may come with a code of success. */
const done = {
  ok: ({ code, status }: { code?: unknown; status?: unknown }) =>
    isAcceptedCode(code) && String(status) !== 'false',
  options: { quiet: true },
};

/** Sets a new password. The page before has checked who the user is. */
export default function ResetPwd() {
  const params = useParams<Params>();
  const [form, setForm] = useState({ password: '', repeated: '' });

  async function submit() {
    await check(form, [
      need('password', '请输入密码'),
      need('repeated', '请输入密码'),
      [({ password, repeated }) => password !== repeated, '两次密码不一致'],
      [({ password }) => passwordValidate(password), ''],
    ]);
    const password = encryptionPwd(form.password);
    const { type, account = '', msgCode = '' } = params;
    const { custLoginName = '', custFullName = '', custLegalPerson = '' } = params;
    const here = rememberPage();
    const sent = type
      ? ask(
          api.modifyByQuestionnd_POST,
          { custLoginName, custFullName, custLegalPerson, password },
          done,
        )
      : ask(api.resetPwdByPhonend_POST, { msmCode: msgCode, account, pwd: password }, done);
    if (await setPassword(sent)) Toast.success('密码重置成功');
    here(() => NavigationService.navigate('Login'));
  }

  return (
    <LogoPage>
      <KeyboardScroll {...ground}>
        <Text style={[s.mb(20), s.fSize(20), s.fWeight('600'), s.color(palette.ink)]}>
          设置新密码
        </Text>
        <NewPassword
          value={form}
          onChange={changes => setForm(was => ({ ...was, ...changes }))}
          again="请输入确认密码"
        />
        <Pill label="提交" onPress={submit} />
        <PasswordRules />
      </KeyboardScroll>
    </LogoPage>
  );
}
