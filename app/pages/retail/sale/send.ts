import { useNavigation } from '@react-navigation/native';
import type { AcceptedSale } from '../../../api/gateway/retail';
import { money, notice, submitStock, Toast, useLeave, useParams } from '../../../ComponentLibrary';
import { NavigationService } from '../../../core/NavigationService';
import { session } from '../../../core/store';
import { isSample, type RetailSale, saleTotals } from './sale';
import { type SaleForm, salePayload } from './salePayload';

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
): Promise<AcceptedSale> {
  const isSampleSale = form === 'entry' && sale.lines.slice(0, 1).some(isSample);
  return submitStock(isSampleSale ? 'createBatchSampleRetailOrder' : operations[form], {
    salesOrder: salePayload(sale, form),
    userAccount: session().kdvCode,
    status,
    _loading: true,
    _ignoreToast: true,
    _popup: true,
  });
}

export function saleConfirmation(sale: RetailSale) {
  const { of, quantity, amount } = saleTotals(sale);
  const { method, contact, street } = sale;
  return {
    title: '确认提交订单？',
    content: `共${quantity}件，${of}合计￥${money(amount)}\n配送方式：${method?.name}\n用户：${contact}，${street}`,
  };
}

/** Returns a function for accepted sales: opens the payment of the delivery fee, or closes the form. */
export function useAfterSale(successMessage = '提交成功') {
  const navigation = useNavigation();
  const leave = useLeave();
  const { onReload } = useParams<{ onReload: () => void }>();
  return async ({ data, deliveryOrderNum: feeCode }: AcceptedSale) => {
    if (data) await notice({ title: successMessage, content: data });
    else Toast.success(successMessage);
    onReload?.();
    // Replaces the form, so that going back doesn't lead to it.
    if (feeCode && navigation.isFocused()) NavigationService.replace('MultiplePay', { feeCode });
    else leave();
  };
}
