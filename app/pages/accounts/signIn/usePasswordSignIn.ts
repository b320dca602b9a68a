/*
 * Holds the state of the password sign-in form and runs the sign-in as a cycle of attempts and
 * refusals. An attempt checks the form, collects the device fields and the account, and sends
 * them. The code of a refusal then selects the next step, which may ask for a message code and
 * start another attempt with it. The last code sent is remembered with its account, so that
 * pressing the button again within a minute returns to entering it. The result is true only after
 * the menus have loaded.
 */
import { useRef, useState } from 'react';
import { type Check, check, need, ShownError } from '../../../ComponentLibrary';
import { rememberPage } from '../../../core/inFront';
import { askCode, type SentCode } from './askCode';
import { bindPhone } from './bindPhone';
import { beginFirstLogin } from './firstLogin';
import { deviceFieldsFor, type LoginRefusal, loadMenus, signInByPassword } from './login';
import { usePictureCode } from './PictureCode';
import { usePhoneAccounts } from './usePhoneAccounts';

const emptyForm = { accountOrPhone: '', password: '', imgCode: '', agreed: false };
type Form = typeof emptyForm;

interface SignInAttempt {
  userName: string;
  msgCode: string;
  mobileId: string;
  ifStillHere: ReturnType<typeof rememberPage>;
}

/** The sign-in form, with all further steps that the back end may request. */
export function usePasswordSignIn() {
  const [form, setForm] = useState(emptyForm);
  const set = (changes: Partial<Form>) => setForm(previous => ({ ...previous, ...changes }));
  const phoneAccounts = usePhoneAccounts(form.accountOrPhone);
  const picture = usePictureCode();
  // A ref rather than state: the attempt that `enterCode` starts runs in the same closure, and
  // must see the code that was stored just before.
  const lastCode = useRef<SentCode & { to: string }>(undefined);
  const findUserName = async () => (await phoneAccounts.account()) ?? form.accountOrPhone;

  const checks: Check<Form>[] = [
    [({ agreed }) => !agreed, '请阅读并同意《用户协议》'],
    need('accountOrPhone', '请输入账号/手机号'),
    need('password', '请输入密码'),
    [({ imgCode }) => picture.picture && !imgCode, '请输入验证码'],
  ];

  async function trySignIn(msgCode = ''): Promise<boolean> {
    // Called before the first `await`, so that later waiting can't change which page is
    // remembered.
    const ifStillHere = rememberPage();
    await check(form, checks);
    const phone = await deviceFieldsFor(form.accountOrPhone);
    const userName = await findUserName();
    // These are the values from the render in which the button was pressed, also in the attempt
    // that follows `enterCode`.
    const { password, imgCode } = form;
    try {
      // A code counts only for its own account: after one for A, an attempt for B goes out without
      // a second factor.
      const hasSecondFactor = lastCode.current?.to === userName;
      await signInByPassword({ userName, password, phone, hasSecondFactor, msgCode, imgCode });
    } catch (error) {
      return handleRefusal(error as LoginRefusal, { userName, msgCode, ifStillHere, ...phone });
    }
    lastCode.current = undefined;
    picture.reset();
    set({ imgCode: '' });
    await loadMenus();
    return true;
  }

  async function enterCode(code: SentCode): Promise<boolean> {
    const msgCode = await askCode(code);
    if (!msgCode) return false;
    // This changes the object that `lastCode` holds too, so the typed text stays with the code.
    code.typed = msgCode;
    return trySignIn(msgCode);
  }

  /** Starts the step that the back end requests. Throws the refusal if there is none. */
  async function handleRefusal(
    refusal: LoginRefusal,
    { ifStillHere, ...attempt }: SignInAttempt,
  ): Promise<boolean> {
    const { code, message, account, repeatAccounts } = refusal;
    switch (Number(code)) {
      case 1001:
        set({ password: '' });
        ifStillHere(() => beginFirstLogin(account, refusal.ssoLoginToken));
        return false;
      case 1002: {
        if (!account?.mobile) throw new ShownError('手机号为空,无法进行二次认证');
        const newCode = {
          to: attempt.userName,
          phone: account.mobile,
          until: Date.now() + 60_000,
          // The back end treats a wrong code like a missing one: it sends another code.
          fault: attempt.msgCode && message,
        };
        // Stored before the prompt opens. If the user closes the prompt, `signIn` can open it
        // again for the same code.
        lastCode.current = newCode;
        return ifStillHere(() => enterCode(newCode)) ?? false;
      }
      case 1004:
        picture.renew(attempt.mobileId);
        if (picture.picture) throw refusal;
        return false;
      case 1005:
        if (await ifStillHere(() => bindPhone(attempt.userName, repeatAccounts)))
          setForm(emptyForm);
        return false;
      default:
        throw refusal;
    }
  }

  return {
    form,
    set,
    phoneAccounts,
    picture,
    /** True once the user is signed in. */
    async signIn(): Promise<boolean> {
      // Example: a code sent to A at 12:00:00 is asked for again at 12:00:40. At 12:01:00, or for
      // account B, a new attempt starts instead.
      const sentCode = lastCode.current;
      // Within a minute no other code is requested, because the last one is still valid.
      if (sentCode && sentCode.until > Date.now() && sentCode.to === (await findUserName()))
        return enterCode(sentCode);
      return trySignIn();
    },
  };
}
