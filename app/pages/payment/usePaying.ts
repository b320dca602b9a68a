import {
  NavigationService,
  notice,
  payPassword,
  ShownError,
  useSubmission,
} from '../../ComponentLibrary';
import { whileBusy } from '../../core/kit/whileBusy';
import type { RouteName, Target } from '../../core/NavigationService';
import { UnknownResult } from '../../core/outcome';
import { messageOf } from '../../core/ShownError';
import type { PaymentChoice } from './payment';

interface PayingOptions {
  amount: number;
  /** Pays from the balance of the dealer's account. */
  fromBalance: () => Promise<unknown>;
  /** Returns the page for the online payment. */
  cashier: () => Promise<Target>;
  /** The page on which the user can check the payment if no answer came. */
  lookAt: { name: string; route: RouteName };
  onPaid: () => void;
  /** Called with the reason for a refusal, instead of showing it. */
  onRefused?: (reason: string) => void;
}

/** Returns a function that pays in the way that the user has chosen. */
export function usePaying({
  amount,
  fromBalance,
  cashier,
  lookAt,
  onPaid,
  onRefused,
}: PayingOptions) {
  const { name, route } = lookAt;
  const unknownMessage = `支付结果未知，请先到“${name}”查看，请勿重复支付`;
  const submit = useSubmission(fromBalance, { unknownMessage, neverResend: true });

  /** Leaves the form, because the user could pay there a second time in another way. */
  async function lookUp(message: string) {
    await notice(message, { ok: `查看${name}` });
    NavigationService.leaveFor(route);
  }

  async function payWithPassword() {
    // Errors are handled below, so that the password box closes after any answer.
    let failure: Error | undefined;
    const run = () =>
      submit().catch(error => {
        failure = error;
      });
    if (!(await payPassword({ amount, run }))) return;
    if (!failure) return onPaid();
    if (failure instanceof UnknownResult) return lookUp(failure.message);
    if (!onRefused) throw failure;
    onRefused(messageOf(failure));
  }

  return async function pay(method: PaymentChoice['method']) {
    if (!method) throw new ShownError('请选择支付方式');
    if (method === 'balance') return payWithPassword();
    const { route, params } = await whileBusy(cashier());
    NavigationService.navigate(route, params);
  };
}
