import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import {
  Button,
  Card,
  type Check,
  check,
  DetailScreen,
  MainButton,
  NavigationService,
  need,
  palette,
  AtomicStyles as s,
  Text,
  Tick,
  Toast,
  useInFront,
} from '../../ComponentLibrary';
import { isSameKey } from '../../core/CommonUtils';
import { useOnChange } from '../../core/frames/useOnChange';
import { Due, Methods } from './parts';
import {
  areFeesPaid,
  choiceOf,
  loadCashierPage,
  loadFeeStates,
  type Payment,
  type PaymentChoice,
  payFromBalance,
} from './payment';
import { usePaying } from './usePaying';

interface Props<Own extends Payment> {
  codes: string[];
  load: () => Promise<Own>;
  /** Opened from the list of fee documents. The result then gets a page of its own. */
  fromList?: boolean;
  /** Shown below the amount, for instance the time limit. */
  due?: (payment: Own) => ReactNode;
  /** Cards that show what is paid for. */
  details?: (payment: Own) => ReactNode;
  /** Shown below the types of invoice. */
  facts: (payment: Own) => ReactNode;
  /** Called after the payment, unless the result gets a page of its own. */
  onPaid: () => void;
}

interface PartProps {
  payment: Payment;
  choice: PaymentChoice;
  change: (changes: PaymentChoice) => void;
}

const InvoiceTypes = ({ payment: { invoiceTypes }, choice, change }: PartProps) => (
  <View
    role="radiogroup"
    aria-label="开票类型"
    style={[s.udr, s.uWrap, s.mt(-6), s.mb(4), { columnGap: 20 }]}
  >
    {invoiceTypes.map(({ key, name }) => (
      <Tick
        key={key}
        role="radio"
        label={name}
        on={isSameKey(key, choice.invoiceType)}
        onPress={() => change({ invoiceType: key })}
      />
    ))}
  </View>
);

const checks: Check<PaymentChoice>[] = [
  need('method', '请选择支付方式'),
  need('invoiceType', '请选择开票类型'),
  [({ agreed }) => !agreed, '请勾选物流服务协议'],
];

interface PayBarProps
  extends PartProps,
    Pick<Parameters<typeof usePaying>[0], 'onPaid' | 'onRefused'> {
  feeCodeList: string[];
}

function PayBar({ payment, choice, change, feeCodeList, ...callbacks }: PayBarProps) {
  const bill = { feeCodeList, invoiceType: choice.invoiceType };
  const pay = usePaying({
    ...callbacks,
    amount: payment.amount,
    fromBalance: () => payFromBalance(bill),
    cashier: async () => ({ route: 'PayFee', params: { url: await loadCashierPage(bill) } }),
    lookAt: { name: '服务费单据', route: 'ServiceChargeList' },
  });
  async function press() {
    await check(choice, checks);
    await pay(choice.method);
  }
  return (
    <View style={s.bgColor('#fff')}>
      <View style={[s.udr, s.uac, s.plr(12)]}>
        <Tick
          on={!!choice.agreed}
          label="我已阅读并同意"
          onPress={() => change({ agreed: true })}
        />
        <Button
          style={[s.minh(44), s.ujc]}
          onPress={() => NavigationService.navigate('LogisticsAgreement')}
        >
          <Text style={[s.fSize(14), s.color(palette.accent)]}>《物流服务协议》</Text>
        </Button>
      </View>
      <MainButton label="去支付" onPress={press} />
    </View>
  );
}

/** Replaces the form if everything is paid, and leaves as soon as the user sees the page. */
function Paid({ leave }: { leave: () => void }) {
  const isInFront = useInFront();
  useOnChange([isInFront], () => {
    if (isInFront) leave();
  });
  return null;
}

/**
 * Pays fee documents, from the balance or online. When the user comes back to the form, the documents are
 * loaded again, so that nothing is paid twice.
 */
export function PaymentForm<Own extends Payment>(props: Props<Own>) {
  const { codes, load, fromList, due, details, facts, onPaid } = props;
  const navigation = useNavigation();
  const [userChoice, setUserChoice] = useState<PaymentChoice>({});
  const change = (changes: PaymentChoice) => setUserChoice(current => ({ ...current, ...changes }));

  /**
   * Returns no payment if everything is paid already, for instance on the bank's page or on another
   * phone.
   */
  async function loadUnpaid() {
    const paymentRequest = load();
    // Avoids an unhandled rejection. If the payment is needed, the error is thrown below.
    paymentRequest.catch(() => {});
    return areFeesPaid(await loadFeeStates(codes)) ? {} : { payment: await paymentRequest };
  }

  function finish() {
    const isFocused = navigation.isFocused();
    if (fromList && isFocused) return NavigationService.replace('PayResult', { success: true });
    Toast.success('支付成功');
    // Users who have opened another page meanwhile stay there.
    if (isFocused) onPaid();
  }

  const propsFor = (payment: Own): PartProps => ({
    payment,
    choice: choiceOf(payment, userChoice),
    change,
  });

  return (
    <DetailScreen
      title="服务费支付"
      load={loadUnpaid}
      reloadOn="focus"
      footer={({ payment }) =>
        payment && (
          <PayBar
            {...propsFor(payment)}
            feeCodeList={codes}
            onPaid={finish}
            onRefused={
              fromList
                ? reason => NavigationService.navigate('PayResult', { success: false, reason })
                : undefined
            }
          />
        )
      }
    >
      {({ payment }) =>
        payment ? (
          <>
            <Due label="应付服务费金额" amount={payment.amount}>
              {due?.(payment)}
            </Due>
            {details?.(payment)}
            <Card title="开票类型">
              <InvoiceTypes {...propsFor(payment)} />
              {facts(payment)}
            </Card>
            <Methods
              balance={payment.balance}
              method={propsFor(payment).choice.method}
              onPick={method => change({ method })}
            />
          </>
        ) : (
          <Paid leave={finish} />
        )
      }
    </DetailScreen>
  );
}
