import { useRef, useState } from 'react';
import { type Check, check, need, ShownError } from '../../../ComponentLibrary';
import { rememberPage } from '../../../core/inFront';
import { askCode, type SentCode } from './askCode';
import { bindPhone } from './bindPhone';
import { beginFirstLogin } from './firstLogin';
import { type LoginRefusal, loadMenus, phoneOf, signInByPassword } from './login';
import { usePictureCode } from './PictureCode';
import { useOwners } from './useOwners';

const untouched = { typed: '', password: '', imgCode: '', agreed: false };
type Form = typeof untouched;

interface Tried {
  userName: string;
  msgCode: string;
  mobileId: string;
  here: ReturnType<typeof rememberPage>;
}

/** What a user types to sign in, and the way through all that the back end may ask for besides. */
export function usePasswordSignIn() {
  const [form, setForm] = useState(untouched);
  const set = (changes: Partial<Form>) => setForm(was => ({ ...was, ...changes }));
  const owners = useOwners(form.typed);
  const picture = usePictureCode();
  const sent = useRef<SentCode & { to: string }>(undefined);
  const signsInAs = async () => (await owners.account()) ?? form.typed;

  const checks: Check<Form>[] = [
    [({ agreed }) => !agreed, '请阅读并同意《用户协议》'],
    need('typed', '请输入账号/手机号'),
    need('password', '请输入密码'),
    [({ imgCode }) => picture.picture && !imgCode, '请输入验证码'],
  ];

  async function attempt(msgCode = ''): Promise<boolean> {
    const here = rememberPage();
    await check(form, checks);
    const phone = await phoneOf(form.typed);
    const userName = await signsInAs();
    const { password, imgCode } = form;
    try {
      const proves = sent.current?.to === userName;
      await signInByPassword({ userName, password, phone, proves, msgCode, imgCode });
    } catch (error) {
      return follow(error as LoginRefusal, { userName, msgCode, here, ...phone });
    }
    sent.current = undefined;
    picture.forget();
    set({ imgCode: '' });
    await loadMenus();
    return true;
  }

  async function prove(code: SentCode): Promise<boolean> {
    const msgCode = await askCode(code);
    if (!msgCode) return false;
    code.typed = msgCode;
    return attempt(msgCode);
  }

  /** Goes the way that a refusal points out; what it can't mend is told to the user. */
  async function follow(refusal: LoginRefusal, { here, ...tried }: Tried): Promise<boolean> {
    const { code, message, account, repeatAccounts } = refusal;
    switch (Number(code)) {
      case 1001:
        set({ password: '' });
        here(() => beginFirstLogin(account, refusal.ssoLoginToken));
        return false;
      case 1002: {
        if (!account?.mobile) throw new ShownError('手机号为空,无法进行二次认证');
        const asked = {
          to: tried.userName,
          phone: account.mobile,
          until: Date.now() + 60_000,
          // A wrong code is answered like none, with a new message.
          fault: tried.msgCode && message,
        };
        sent.current = asked;
        return here(() => prove(asked)) ?? false;
      }
      case 1004:
        picture.renew(tried.mobileId);
        if (picture.picture) throw refusal;
        return false;
      case 1005:
        if (await here(() => bindPhone(tried.userName, repeatAccounts))) setForm(untouched);
        return false;
      default:
        throw refusal;
    }
  }

  return {
    form,
    set,
    owners,
    picture,
    /** True once the user is signed in. */
    async signIn(): Promise<boolean> {
      const last = sent.current;
      // No further message goes out within a minute: the last one still counts.
      if (last && last.until > Date.now() && last.to === (await signsInAs())) return prove(last);
      return attempt();
    },
  };
}
