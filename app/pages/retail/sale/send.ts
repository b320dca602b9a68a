import { useNavigation } from '@react-navigation/native';
import { money, notice, submitStock, Toast, useLeave, useParams } from '../../../ComponentLibrary';
import { NavigationService } from '../../../core/NavigationService';
import { session } from '../../../core/store';
import { recordOf, type SaleForm } from './record';
import { isSample, type RetailSale, saleTotals } from './sale';

/** What the gateway says of a sale that it has taken. */
export interface Sold {
  /** To be read by the user. */
  data?: string;
  /** Of the document that charges its delivery. */
  deliveryOrderNum?: string;
}

const operations = {
  entry: 'createBatchRetailOrder',
  tamsel: 'auditBatchRetailOrder',
  peldrin: 'createPdqRetailOrder',
  o2o: 'createO2ORetailOrder',
} as const;

export function sendSale(
  sale: RetailSale,
  form: SaleForm,
  status: 'submitted' | 'draft' = 'submitted',
): Promise<Sold> {
  const samples = form === 'entry' && sale.lines.slice(0, 1).some(isSample);
  return submitStock(samples ? 'createBatchSampleRetailOrder' : operations[form], {
    salesOrder: recordOf(sale, form),
    userAccount: session().kdvCode,
    status,
    _loading: true,
    _ignoreToast: true,
    _popup: true,
  });
}

/** What the user agrees to. */
export function question(sale: RetailSale) {
  const { of, quantity, amount } = saleTotals(sale);
  const { method, contact, street } = sale;
  return {
    title: '确认提交订单？',
    content: `共${quantity}件，${of}合计￥${money(amount)}\n配送方式：${method?.name}\n用户：${contact}，${street}`,
  };
}

/** Leads on from an accepted sale: to what its delivery costs, else back. */
export function useAfterSale(done = '提交成功') {
  const navigation = useNavigation();
  const leave = useLeave();
  const { onReload } = useParams<{ onReload: () => void }>();
  return async ({ data, deliveryOrderNum: feeCode }: Sold) => {
    if (data) await notice({ title: done, content: data });
    else Toast.success(done);
    onReload?.();
    // In place of the form, which going back must not lead to.
    if (feeCode && navigation.isFocused()) NavigationService.replace('MultiplePay', { feeCode });
    else leave();
  };
}
