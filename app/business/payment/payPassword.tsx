import { useRef, useState } from 'react';
import { View } from 'react-native';
import { MainApiClient as api, ask } from '../../api';
import { PasswordEntry } from '../../components/screen/Entry';
import { Pill } from '../../components/screen/Pill';
import { Price } from '../../components/screen/Price';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { encryptionPwd } from '../../core/CommonUtils';
import { blockImpatientTap, isImpatientTap } from '../../core/kit/SecondTap';
import { whileBusy } from '../../core/kit/whileBusy';
import { palette } from '../../core/palette';
import { Mask } from '../../core/popups/Mask';
import { open } from '../../core/popups/open';
import { PopupHeader } from '../../core/popups/PopupHeader';
import { ShownError } from '../../core/ShownError';
import { passwordValidate2 } from '../../core/Validators';

const defaultTexts = {
  title: '请输入支付密码',
  /** Label of the button. */
  confirm: '立即支付',
  empty: '请输入密码',
  /** Message if the text can't be a pay password. */
  invalid: '密码不正确',
};

export interface PasswordOptions {
  amount?: unknown;
  texts?: Partial<typeof defaultTexts>;
  /**
   * Called before the password is checked. What it throws is shown, for instance because something
   * is missing.
   */
  before?: () => unknown;
  /** Called once the password is confirmed. The dialog is busy until it is done. */
  run: () => unknown;
}

async function confirmPassword(password: string) {
  const payPwd = encryptionPwd(password);
  const result = await ask(api.checkPayPwdnd_POST, { payPwd });
  if (result !== '支付密码正确') throw new ShownError(result || '系统异常');
}

function PasswordBox({
  answer,
  ...options
}: PasswordOptions & { answer: (paid?: boolean) => void }) {
  const { amount, before, run } = options;
  const texts = { ...defaultTexts, ...options.texts };
  const [password, setPassword] = useState('');
  const pressButton = useRef(() => {});
  const close = () => answer();

  async function pay() {
    await before?.();
    // A wrong password must not be sent twice, because there are only a few attempts.
    await confirmPassword(password).finally(blockImpatientTap);
    await run();
  }

  async function confirm() {
    if (isImpatientTap()) return;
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
            // Phones must not store or fill in pay passwords.
            autoComplete="off"
            textContentType="none"
            placeholder="请输入密码"
            value={password}
            onChange={setPassword}
            returnKeyType="done"
            onSubmitEditing={() => pressButton.current()}
            style={[s.pl(12), s.pr(8), s.radiusA(8), s.bgColor(palette.page)]}
          />
          <Pill trigger={pressButton} label={texts.confirm} onPress={confirm} style={s.mt(16)} />
        </View>
      </View>
    </Mask>
  );
}

/**
 * Asks for the pay password, then calls `run`. Resolves with true once that has succeeded, or with
 * false if the user closes the dialog before. The dialog stays open after a refusal, and forgets
 * the password when it closes.
 */
export async function payPassword({ run, ...options }: PasswordOptions): Promise<boolean> {
  let paying = Promise.resolve(false);
  const pay = async () => {
    const payment = run();
    paying = Promise.resolve(payment).then(
      () => true,
      () => false,
    );
    await payment;
  };
  const isPaid = await open<boolean>(answer => (
    <PasswordBox {...options} run={pay} answer={answer} />
  ));
  // The dialog may have closed with its page during the payment.
  return isPaid ?? paying;
}
