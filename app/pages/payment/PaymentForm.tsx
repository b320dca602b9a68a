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
  cashierOf,
  choiceOf,
  feeStandings,
  type Payment,
  type PaymentChoice,
  payFromBalance,
} from './payment';
import { usePaying } from './usePaying';

interface Props<Own extends Payment> {
  codes: string[];
  load: () => Promise<Own>;
  /** Opened from the list of fee documents: how it ended is then a page of its own. */
  fromList?: boolean;
  /** Below the amount: until when, or why. */
  due?: (payment: Own) => ReactNode;
  /** What is paid for, as cards of their own. */
  details?: (payment: Own) => ReactNode;
  /** Below the types of invoice. */
  facts: (payment: Own) => ReactNode;
  /** Once it was paid, where that isn't a page of its own. */
  onPaid: () => void;
}

interface Part {
  payment: Payment;
  choice: PaymentChoice;
  change: (changes: PaymentChoice) => void;
}

const InvoiceTypes = ({ payment: { invoiceTypes }, choice, change }: Part) => (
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

interface BarProps extends Part, Pick<Parameters<typeof usePaying>[0], 'onPaid' | 'onRefused'> {
  feeCodeList: string[];
}

function PayBar({ payment, choice, change, feeCodeList, ...ends }: BarProps) {
  const bill = { feeCodeList, invoiceType: choice.invoiceType };
  const pay = usePaying({
    ...ends,
    amount: payment.amount,
    fromBalance: () => payFromBalance(bill),
    cashier: async () => ({ route: 'PayFee', params: { url: await cashierOf(bill) } }),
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

/** In place of a form whose documents are paid: leaves as soon as it is seen. */
function Paid({ leave }: { leave: () => void }) {
  const seen = useInFront();
  useOnChange([seen], () => {
    if (seen) leave();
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
  const [chosen, setChosen] = useState<PaymentChoice>({});
  const change = (changes: PaymentChoice) => setChosen(was => ({ ...was, ...changes }));

  /** Without a payment once everything is paid: on the bank's page, on another phone, a moment ago. */
  async function unpaid() {
    const record = load();
    // Where the documents stand is told first, whatever has become of their record by then.
    record.catch(() => {});
    return areFeesPaid(await feeStandings(codes)) ? {} : { payment: await record };
  }

  function finish() {
    const here = navigation.isFocused();
    if (fromList && here) return NavigationService.replace('PayResult', { success: true });
    Toast.success('支付成功');
    // A user who has gone to another page meanwhile stays there.
    if (here) onPaid();
  }

  const partOf = (payment: Own): Part => ({
    payment,
    choice: choiceOf(payment, chosen),
    change,
  });

  return (
    <DetailScreen
      title="服务费支付"
      load={unpaid}
      reloadOn="focus"
      footer={({ payment }) =>
        payment && (
          <PayBar
            {...partOf(payment)}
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
              <InvoiceTypes {...partOf(payment)} />
              {facts(payment)}
            </Card>
            <Methods
              balance={payment.balance}
              method={partOf(payment).choice.method}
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
