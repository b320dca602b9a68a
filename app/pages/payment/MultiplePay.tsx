import type { JointFeePayment } from '../../api/records/fees';
import {
  Facts,
  NavigationService,
  refreshCartCount,
  TimeLeft,
  useParams,
} from '../../ComponentLibrary';
import type { RouteName } from '../../core/NavigationService';
import { FoldedList } from './FoldedList';
import { PaymentForm } from './PaymentForm';
import { loadPayment } from './payment';

export interface Params {
  /** Codes of fee documents, separated by commas. */
  feeCode: string;
  /** True if the page was opened from the list of fee documents. */
  flag?: unknown;
  /** The order that caused the fees, and the pages to which its result leads. */
  orderCode?: string;
  orderList?: RouteName;
  navigateTitle?: string;
  navigateRoute?: RouteName;
  /** Called after going back to the previous page. */
  goback?: () => void;
}

const toItems = (codes?: string[]) => codes?.map(text => ({ text }));

function leave({ orderCode, orderList, navigateTitle, navigateRoute, goback }: Partial<Params>) {
  if (!orderCode) {
    NavigationService.goBack();
    return goback?.();
  }
  // Replaces the payment, so that going back can't lead to it.
  NavigationService.replace('OrderSuccess', {
    data: orderCode,
    orderNavigation: orderList,
    buttonTitle: navigateTitle,
    gobackNavigation: navigateRoute,
  });
  refreshCartCount();
}

/** Pays the fees of a new order, or of several documents from their list. */
export default function MultiplePay() {
  const params = useParams<Params>();
  const { feeCode = '', flag } = params;
  const codes = feeCode.split(',');
  const fromList = Number(flag) === 1;
  return (
    <PaymentForm
      codes={codes}
      fromList={fromList}
      load={() => loadPayment<JointFeePayment>(codes, true)}
      due={({ expireDate }) => !fromList && <TimeLeft until={expireDate} />}
      facts={({ invoiceTitle, serviceFeeCode, orderCodeList }) => (
        <Facts
          rows={[
            ['开票户头', invoiceTitle, { when: !fromList }],
            ['服务费单号', <FoldedList key="fees" items={toItems(serviceFeeCode)} />],
            ['关联订单号', <FoldedList key="orders" items={toItems(orderCodeList)} />],
          ]}
        />
      )}
      onPaid={() => leave(params)}
    />
  );
}
