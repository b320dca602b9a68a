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
  /** Codes of fee documents, joined by commas. */
  feeCode: string;
  /** True when it was opened from the list of fee documents. */
  flag?: unknown;
  /** The order that raised the fees, and where to go once they are paid. */
  orderCode?: string;
  orderList?: RouteName;
  navigateTitle?: string;
  navigateRoute?: RouteName;
  /** Leads further back from the page that opened this one. */
  goback?: () => void;
}

const texts = (codes?: string[]) => codes?.map(text => ({ text }));

function leave({ orderCode, orderList, navigateTitle, navigateRoute, goback }: Partial<Params>) {
  if (!orderCode) {
    NavigationService.goBack();
    return goback?.();
  }
  // In place of the payment, which going back must not lead to.
  NavigationService.replace('OrderSuccess', {
    data: orderCode,
    orderNavigation: orderList,
    buttonTitle: navigateTitle,
    gobackNavigation: navigateRoute,
  });
  refreshCartCount();
}

/** Pays the fees of an order that was just placed, or of several documents from their list. */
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
            ['服务费单号', <FoldedList key="fees" items={texts(serviceFeeCode)} />],
            ['关联订单号', <FoldedList key="orders" items={texts(orderCodeList)} />],
          ]}
        />
      )}
      onPaid={() => leave(params)}
    />
  );
}
