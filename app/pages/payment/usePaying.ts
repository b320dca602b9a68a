import {
  NavigationService,
  notice,
  payPassword,
  ShownError,
  useSubmission,
} from '../../ComponentLibrary';
import type { RouteName, Target } from '../../core/NavigationService';
import { UnknownResult } from '../../core/outcome';
import { messageOf } from '../../core/ShownError';
import type { PaymentChoice } from './payment';

interface PayingOptions {
  amount: number;
  /** Takes the money from the dealer's account. */
  fromBalance: () => Promise<unknown>;
  /** The page on which it is paid online. */
  cashier: () => Promise<Target>;
  /** Where the user sees whether it is paid, when no answer came. */
  lookAt: { name: string; route: RouteName };
  onPaid: () => void;
  /** In place of telling why the money was not taken. */
  onRefused?: (reason: string) => void;
}

/** Pays in the way that the user has chosen. */
export function usePaying({
  amount,
  fromBalance,
  cashier,
  lookAt,
  onPaid,
  onRefused,
}: PayingOptions) {
  const { name, route } = lookAt;
  const unknown = `支付结果未知，请先到“${name}”查看，请勿重复支付`;
  const submit = useSubmission(fromBalance, { unknown, never: true });

  /** Leaves the form: there it could be paid a second time, in another way. */
  async function lookUp(message: string) {
    await notice(message, { ok: `查看${name}` });
    NavigationService.leaveFor(route);
  }

  async function withPassword() {
    // Also without the money the password has done its work: the box closes over any answer.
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
    if (method === 'balance') return withPassword();
    const { route, params } = await cashier();
    NavigationService.navigate(route, params);
  };
}
