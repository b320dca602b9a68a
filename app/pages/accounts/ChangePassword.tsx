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
import { NewPassword, PasswordRules } from './signIn/NewPassword';
import { field, ground } from './signIn/parts';
import { setPassword } from './signIn/setPassword';

/** Answers with a bare true, or with false or nothing at all; a record is a refusal with its reason. */
async function isRight(rowpassword: string): Promise<boolean> {
  const answer = await ask(api.customer_isPasswordnd_POST, { rowpassword }, raw);
  if (answer && typeof answer === 'object') throw new ShownError(answer.msg || '原密码不匹配');
  return !!answer && answer !== 'false';
}

async function change(accountId: Id, before: string, password: string): Promise<boolean> {
  const rowpassword = encryptionPwd(before);
  if (!(await isRight(rowpassword))) throw new ShownError('原密码不匹配');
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
  const judgement = { options: { data, quiet: true } };
  return setPassword(
    ask(api.customer_editEnterpriseUsernd_POST, {}, judgement).then(answer => {
      if (answer !== 'success_pwd') throw new ShownError(String(answer));
    }),
  );
}

/** Gives an account of the dealer a new password. The present one is asked for. */
export default function ChangePassword() {
  const { account, accountId = '' } = useParams<'ChangePassword'>();
  const [form, setForm] = useState({ before: '', password: '', repeated: '' });
  const set = (changes: Partial<typeof form>) => setForm(was => ({ ...was, ...changes }));
  const leave = useLeave();
  const complete = !!form.before && !!form.password && !!form.repeated;

  async function submit() {
    if (!complete) return;
    await check(form, [
      [({ password, repeated }) => password !== repeated, '您输入的两次密码不一致'],
      [({ password }) => passwordValidate(password), ''],
    ]);
    if (await change(accountId, form.before, form.password)) Toast.success('修改成功');
    leave();
  }

  return (
    <Page title="修改密码">
      <KeyboardScroll {...ground}>
        <Text style={[s.mb(16), s.fSize(15), s.color(palette.body)]}>您的登录账号：{account}</Text>
        <PasswordEntry
          value={form.before}
          onChange={before => set({ before })}
          placeholder="请输入旧密码"
          maxLength={30}
          style={field}
        />
        <NewPassword value={form} onChange={set} maxLength={30} />
        <Pill label="提交" dimmed={!complete} onPress={submit} />
        <PasswordRules />
      </KeyboardScroll>
    </Page>
  );
}
