import {
  check,
  NavigationService,
  need,
  payPassword,
  useReload,
  useSubmission,
} from '../../components';
import { type Bill, type Choice, cashierOf, payFromBalance } from './payment';

interface How {
  feeCodeList: string[];
  amount: number;
  onPaid: () => void;
  /** In place of telling why the money was not taken. */
  onRefused?: (reason: string) => void;
}

/** An answer that refuses is an answer; whatever else went wrong leaves open what has become of it. */
const refusalOf = (paying: Promise<unknown>): Promise<Error | undefined> =>
  paying.then(
    () => undefined,
    error => {
      if (error.code === undefined) throw error;
      return error;
    },
  );

/** Pays in the way that the user has chosen. */
export function usePaying({ feeCodeList, amount, onPaid, onRefused }: How) {
  const reload = useReload();
  const submit = useSubmission(payFromBalance, { lookAt: '服务费单据', never: true });

  async function fromBalance(bill: Bill) {
    let sent = false;
    let refusal: Error | undefined;
    const answered = await payPassword({
      amount,
      run: async () => {
        sent = true;
        refusal = await refusalOf(submit(bill));
      },
    });
    // Without an answer only the record itself can tell.
    if (!answered) return sent && reload();
    if (!refusal) return onPaid();
    if (!onRefused) throw refusal;
    onRefused(refusal.message);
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
