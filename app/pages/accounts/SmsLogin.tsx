import { useRef, useState } from 'react';
import { type TextInputInstance, View } from 'react-native';
import {
  CodeField,
  check,
  Entry,
  Link,
  NavigationService,
  Pill,
  AtomicStyles as s,
  useLeave,
  useParams,
} from '../../ComponentLibrary';
import { rememberPage } from '../../core/inFront';
import { checkPhone } from '../../core/Validators';
import { bindPhone } from './signIn/bindPhone';
import { beginFirstLogin } from './signIn/firstLogin';
import { type LoginRefusal, loadMenus, signInByCode } from './signIn/login';
import { Owners } from './signIn/Owners';
import { Agreed, field } from './signIn/parts';
import { SignInPage } from './signIn/SignInPage';
import { phoneChecks, sendCode } from './signIn/sendCode';
import { useOwners } from './signIn/useOwners';

const untouched = { phone: '', code: '', agreed: false };

/** Signs a user in by a code that is sent to their phone. */
export default function SmsLogin() {
  const { reload } = useParams<'SmsLogin'>();
  const [form, setForm] = useState(untouched);
  const { phone, code, agreed } = form;
  const set = (changes: Partial<typeof untouched>) => setForm(was => ({ ...was, ...changes }));
  const owners = useOwners(phone);
  const leave = useLeave();
  const codeLine = useRef<TextInputInstance>(null);
  const account = owners.chosen?.account ?? '';

  async function send() {
    await check(phone, phoneChecks);
    await sendCode({ account, phone, msgType: '2' });
  }

  async function signIn() {
    await check(form, [
      [() => !phone, '手机号不能为空'],
      [() => !checkPhone(phone), '手机号不正确'],
      [() => !agreed, '请阅读并同意《用户协议》'],
    ]);
    const here = rememberPage();
    try {
      await signInByCode(account, code);
    } catch (error) {
      const refusal = error as LoginRefusal;
      if (Number(refusal.code) === 1001) return here(() => beginFirstLogin(refusal.account));
      if (Number(refusal.code) !== 1005) throw refusal;
      if (await here(() => bindPhone(account, refusal.repeatAccounts))) setForm(untouched);
      return;
    }
    // The code counts once only. Menus that don't come are asked for again by the home tab.
    await loadMenus().catch(() => {});
    leave();
    reload?.();
  }

  return (
    <SignInPage height={320} still={owners.open}>
      <Entry
        value={phone}
        onChange={typed => set({ phone: typed })}
        placeholder="手机号"
        keyboardType="phone-pad"
        maxLength={11}
        autoComplete="tel"
        textContentType="telephoneNumber"
        next={codeLine}
        style={field}
      />
      <Owners phone={phone} of={owners} />
      <CodeField
        ref={codeLine}
        value={code}
        onChange={typed => set({ code: typed })}
        send={send}
        disabled={!owners.chosen}
        label="发送验证码"
        waitingText={seconds => `(${seconds})秒后重新获取`}
        style={field}
      />
      <View style={[s.uae, s.mt(-4)]}>
        <Link label="忘记密码？" onPress={() => NavigationService.navigate('RetrievePwd')} />
      </View>
      <Pill label="登录" onPress={signIn} />
      <View style={s.mt(8)}>
        <Agreed on={agreed} onChange={on => set({ agreed: on })} />
      </View>
    </SignInPage>
  );
}
