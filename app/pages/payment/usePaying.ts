import {
  check,
  NavigationService,
  need,
  notice,
  payPassword,
  UnknownResult,
  useSubmission,
} from '../../ComponentLibrary';
import { type Bill, type Choice, cashierOf, payFromBalance } from './payment';

interface How {
  feeCodeList: string[];
  amount: number;
  onPaid: () => void;
  /** In place of telling why the money was not taken. */
  onRefused?: (reason: string) => void;
}

/** Leaves for the documents' own list: here they could be paid a second time, in another way. */
async function lookUp(message: string) {
  await notice(message, { ok: '查看服务费单据' });
  const leave = NavigationService.isOpen('ServiceChargeList') ? 'navigate' : 'replace';
  NavigationService[leave]('ServiceChargeList');
}

/** Pays in the way that the user has chosen. */
export function usePaying({ feeCodeList, amount, onPaid, onRefused }: How) {
  const submit = useSubmission(payFromBalance, { lookAt: '服务费单据', never: true });

  async function fromBalance(bill: Bill) {
    // Also without the money the password has done its work: the box closes over any answer.
    let failure: Error | undefined;
    const run = () =>
      submit(bill).catch(error => {
        failure = error;
      });
    if (!(await payPassword({ amount, run }))) return;
    if (!failure) return onPaid();
    if (failure instanceof UnknownResult) return lookUp(failure.message);
    if (!onRefused) throw failure;
    onRefused(failure.message);
  }

  return async function pay(choice: Choice) {
    await check(choice, [
      need('method', '请选择支付方式'),
      need('invoiceType', '请选择开票类型'),
      [({ agreed }) => !agreed, '请勾选物流服务协议'],
    ]);
    const bill = { feeCodeList, invoiceType: choice.invoiceType };
    if (choice.method === 'balance') return fromBalance(bill);
    NavigationService.navigate('PayFee', { url: await cashierOf(bill) });
  };
}
