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
import { whitePage } from './signIn/formParts';
import { LogoPage } from './signIn/LogoPage';
import { NewPassword, PasswordRules } from './signIn/NewPassword';
import { waitForNewPassword } from './signIn/waitForNewPassword';

export interface Params {
  account?: string;
  msgCode?: string;
  /** Present if the user was identified by the merchant's data instead of a phone. */
  type?: string;
  custLoginName?: string;
  custFullName?: string;
  custLegalPerson?: string;
}

/** A refusal may have a code of success. */
const requestOptions = {
  ok: ({ code, status }: { code?: unknown; status?: unknown }) =>
    isAcceptedCode(code) && String(status) !== 'false',
  options: { quiet: true },
};

/** Form for a new password. The previous page has checked the user's identity. */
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
    const ifStillHere = rememberPage();
    const request = type
      ? ask(
          api.modifyByQuestionnd_POST,
          { custLoginName, custFullName, custLegalPerson, password },
          requestOptions,
        )
      : ask(
          api.resetPwdByPhonend_POST,
          { msmCode: msgCode, account, pwd: password },
          requestOptions,
        );
    if (await waitForNewPassword(request)) Toast.success('密码重置成功');
    ifStillHere(() => NavigationService.navigate('Login'));
  }

  return (
    <LogoPage>
      <KeyboardScroll {...whitePage}>
        <Text style={[s.mb(20), s.fSize(20), s.fWeight('600'), s.color(palette.ink)]}>
          设置新密码
        </Text>
        <NewPassword
          value={form}
          onChange={changes => setForm(previous => ({ ...previous, ...changes }))}
          repeatPlaceholder="请输入确认密码"
        />
        <Pill label="提交" onPress={submit} />
        <PasswordRules />
      </KeyboardScroll>
    </LogoPage>
  );
}
