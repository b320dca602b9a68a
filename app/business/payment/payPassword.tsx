import { useRef, useState } from 'react';
import { View } from 'react-native';
import { MainApiClient as api, ask } from '../../api';
import { PasswordEntry } from '../../components/screen/Entry';
import { Pill } from '../../components/screen/Pill';
import { Price } from '../../components/screen/Price';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { encryptionPwd } from '../../core/CommonUtils';
import { whileBusy } from '../../core/kit/whileBusy';
import { palette } from '../../core/palette';
import { Mask } from '../../core/popups/Mask';
import { open } from '../../core/popups/open';
import { PopupHeader } from '../../core/popups/PopupHeader';
import { ShownError } from '../../core/ShownError';
import { passwordValidate2 } from '../../core/Validators';

const usual = {
  title: '请输入支付密码',
  /** On the button. */
  confirm: '立即支付',
  empty: '请输入密码',
  /** For what can't be a pay password. */
  invalid: '密码不正确',
};

export interface PasswordQuestion {
  /** What is about to be paid. */
  amount?: unknown;
  texts?: Partial<typeof usual>;
  /** Throws what the user is told when something else is still missing. */
  before?: () => unknown;
  /** What the password is asked for: runs once it has been confirmed, while the box is busy. */
  run: () => unknown;
}

async function confirmPassword(password: string) {
  const payPwd = encryptionPwd(password);
  const told = await ask(api.checkPayPwdnd_POST, { payPwd });
  if (told !== '支付密码正确') throw new ShownError(told || '系统异常');
}

function PasswordBox({ answer, ...how }: PasswordQuestion & { answer: (paid?: boolean) => void }) {
  const { amount, before, run } = how;
  const texts = { ...usual, ...how.texts };
  const [password, setPassword] = useState('');
  const press = useRef(() => {});
  const close = () => answer();

  async function pay() {
    await before?.();
    await confirmPassword(password);
    await run();
  }

  async function confirm() {
    if (!password) throw new ShownError(texts.empty);
    if (passwordValidate2(password)) throw new ShownError(texts.invalid);
    await whileBusy(pay());
    answer(true);
  }

  return (
    <Mask visible usepopup animationType="fade" title={texts.title} onClose={close}>
      <View style={[s.w(302), s.radiusA(12), s.uof, s.bgColor('#fff')]}>
        <PopupHeader title={texts.title} onClose={close} />
        <View style={[s.plr(20), s.pb(20)]}>
          {amount !== undefined && (
            <View style={[s.uac, s.mb(12)]}>
              <Price value={amount} size={30} colour={palette.ink} />
            </View>
          )}
          <PasswordEntry
            autoFocus
            // The phone's own store of passwords has no business with money.
            autoComplete="off"
            textContentType="none"
            placeholder="请输入密码"
            value={password}
            onChange={setPassword}
            returnKeyType="done"
            onSubmitEditing={() => press.current()}
            style={[s.pl(12), s.pr(8), s.radiusA(8), s.bgColor(palette.page)]}
          />
          <Pill trigger={press} label={texts.confirm} onPress={confirm} style={s.mt(16)} />
        </View>
      </View>
    </Mask>
  );
}

/**
 * Asks for the pay password and does what it is asked for: true when that has succeeded, false when
 * the user closed the box before. The box stays open over a refusal, and forgets what was typed
 * whenever it closes.
 */
export async function payPassword({ run, ...how }: PasswordQuestion): Promise<boolean> {
  let paying = Promise.resolve(false);
  const pay = async () => {
    const done = run();
    paying = Promise.resolve(done).then(
      () => true,
      () => false,
    );
    await done;
  };
  const paid = await open<boolean>(answer => <PasswordBox {...how} run={pay} answer={answer} />);
  // The box may have gone with its page while money was moving.
  return paid ?? paying;
}
