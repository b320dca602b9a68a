import { useState } from 'react';
import { MainApiClient as api, ask, raw } from '../../api';
import type { Id } from '../../api/records/common';
import {
  check,
  KeyboardScroll,
  Page,
  PasswordEntry,
  Pill,
  palette,
  ShownError,
  AtomicStyles as s,
  Text,
  Toast,
  useLeave,
  useParams,
} from '../../ComponentLibrary';
import { encryptionPwd } from '../../core/CommonUtils';
import { passwordValidate } from '../../core/Validators';
import { inputStyle, whitePage } from './signIn/formParts';
import { NewPassword, PasswordRules } from './signIn/NewPassword';
import { waitForNewPassword } from './signIn/waitForNewPassword';

/** The answer is a bare true or false, or empty. An object is a refusal with its reason. */
async function isCurrentPassword(rowpassword: string): Promise<boolean> {
  const answer = await ask(api.customer_isPasswordnd_POST, { rowpassword }, raw);
  if (answer && typeof answer === 'object') throw new ShownError(answer.msg || '原密码不匹配');
  return !!answer && answer !== 'false';
}

async function changePassword(
  accountId: Id,
  oldPassword: string,
  password: string,
): Promise<boolean> {
  const rowpassword = encryptionPwd(oldPassword);
  if (!(await isCurrentPassword(rowpassword))) throw new ShownError('原密码不匹配');
  const fields = {
    rowpassword,
    password: encryptionPwd(password),
    zt: 2,
    loginType: 'CS',
    custAccountId: accountId,
    isNewRequest: true,
  };
  const data = Object.entries(fields)
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join('&');
  const requestOptions = { options: { data, quiet: true } };
  return waitForNewPassword(
    ask(api.customer_editEnterpriseUsernd_POST, {}, requestOptions).then(answer => {
      if (answer !== 'success_pwd') throw new ShownError(String(answer));
    }),
  );
}

/** Form to change the password of one of the dealer's accounts. Requires the current password. */
export default function ChangePassword() {
  const { account, accountId = '' } = useParams<'ChangePassword'>();
  const [form, setForm] = useState({ oldPassword: '', password: '', repeated: '' });
  const set = (changes: Partial<typeof form>) => setForm(previous => ({ ...previous, ...changes }));
  const leave = useLeave();
  const isComplete = !!form.oldPassword && !!form.password && !!form.repeated;

  async function submit() {
    if (!isComplete) return;
    await check(form, [
      [({ password, repeated }) => password !== repeated, '您输入的两次密码不一致'],
      [({ password }) => passwordValidate(password), ''],
    ]);
    if (await changePassword(accountId, form.oldPassword, form.password)) Toast.success('修改成功');
    leave();
  }

  return (
    <Page title="修改密码">
      <KeyboardScroll {...whitePage}>
        <Text style={[s.mb(16), s.fSize(15), s.color(palette.body)]}>您的登录账号：{account}</Text>
        <PasswordEntry
          value={form.oldPassword}
          onChange={oldPassword => set({ oldPassword })}
          placeholder="请输入旧密码"
          maxLength={30}
          style={inputStyle}
        />
        <NewPassword value={form} onChange={set} maxLength={30} />
        <Pill label="提交" dimmed={!isComplete} onPress={submit} />
        <PasswordRules />
      </KeyboardScroll>
    </Page>
  );
}
