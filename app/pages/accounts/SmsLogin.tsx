import { useRef, useState } from 'react';
import { type TextInputInstance, View } from 'react-native';
import {
  CodeField,
  check,
  Link,
  NavigationService,
  PhoneEntry,
  Pill,
  AtomicStyles as s,
  useLeave,
  useParams,
} from '../../ComponentLibrary';
import { rememberPage } from '../../core/inFront';
import { checkPhone } from '../../core/Validators';
import { AccountPicker } from './signIn/AccountPicker';
import { bindPhone } from './signIn/bindPhone';
import { beginFirstLogin } from './signIn/firstLogin';
import { AgreementTick, inputStyle } from './signIn/formParts';
import { type LoginRefusal, loadMenus, signInByCode } from './signIn/login';
import { SignInPage } from './signIn/SignInPage';
import { phoneChecks, sendCode } from './signIn/sendCode';
import { usePhoneAccounts } from './signIn/usePhoneAccounts';

const emptyForm = { phone: '', code: '', agreed: false };

/** Sign-in page with a code that is sent to the user's phone. */
export default function SmsLogin() {
  const { reload } = useParams<'SmsLogin'>();
  const [form, setForm] = useState(emptyForm);
  const { phone, code, agreed } = form;
  const set = (changes: Partial<typeof emptyForm>) =>
    setForm(previous => ({ ...previous, ...changes }));
  const phoneAccounts = usePhoneAccounts(phone);
  const leave = useLeave();
  const codeInput = useRef<TextInputInstance>(null);
  const account = phoneAccounts.chosen?.account ?? '';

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
    const ifStillHere = rememberPage();
    try {
      await signInByCode(account, code);
    } catch (error) {
      const refusal = error as LoginRefusal;
      if (Number(refusal.code) === 1001) return ifStillHere(() => beginFirstLogin(refusal.account));
      if (Number(refusal.code) !== 1005) throw refusal;
      if (await ifStillHere(() => bindPhone(account, refusal.repeatAccounts))) setForm(emptyForm);
      return;
    }
    // The code is valid only once, so failures are ignored: the home tab loads the menus again.
    await loadMenus().catch(() => {});
    leave();
    reload?.();
  }

  return (
    <SignInPage height={320} scrollDisabled={phoneAccounts.open}>
      <PhoneEntry
        value={phone}
        onChange={phone => set({ phone })}
        autoComplete="tel"
        textContentType="telephoneNumber"
        next={codeInput}
        style={inputStyle}
      />
      <AccountPicker phone={phone} accounts={phoneAccounts} />
      <CodeField
        ref={codeInput}
        value={code}
        onChange={code => set({ code })}
        send={send}
        disabled={!phoneAccounts.chosen}
        label="发送验证码"
        waitingText={seconds => `(${seconds})秒后重新获取`}
        style={inputStyle}
      />
      <View style={[s.uae, s.mt(-4)]}>
        <Link label="忘记密码？" onPress={() => NavigationService.navigate('RetrievePwd')} />
      </View>
      <Pill label="登录" onPress={signIn} />
      <View style={s.mt(8)}>
        <AgreementTick on={agreed} onChange={on => set({ agreed: on })} />
      </View>
    </SignInPage>
  );
}
