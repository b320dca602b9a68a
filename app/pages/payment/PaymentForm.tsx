import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';
import {
  Button,
  Card,
  DetailScreen,
  MainButton,
  money,
  NavigationService,
  Price,
  AtomicStyles as s,
  Text,
  Tick,
  Toast,
  useInFront,
} from '../../ComponentLibrary';
import { type Choice, choiceOf, isPaid, type Payment, standingOf } from './payment';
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
  choice: Choice;
  change: (changes: Choice) => void;
}

const Due = ({ amount, children }: { amount: number; children: ReactNode }) => (
  <Card style={[s.uac, s.ptb(20)]}>
    <Text style={[s.mb(6), s.fSize(13), s.color('#86909C')]}>应付服务费金额</Text>
    <Price value={amount} size={32} colour="#262626" />
    {children}
  </Card>
);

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
        on={`${key}` === `${choice.invoiceType}`}
        onPress={() => change({ invoiceType: key })}
      />
    ))}
  </View>
);

function Methods({ payment: { balance }, choice, change }: Part) {
  const method = (key: Choice['method'], label: string, disabled?: boolean) => (
    <Tick
      role="radio"
      label={label}
      disabled={disabled}
      on={choice.method === key}
      onPress={() => change({ method: key })}
    />
  );
  return (
    <Card title="选择支付方式">
      <View role="radiogroup" aria-label="选择支付方式">
        {method('balance', '余额支付', balance <= 0)}
        <Text style={[s.mt(-8), s.ml(26), s.mb(8), s.fSize(13), s.color('#86909C')]}>
          余额 <Text style={s.color('#D9161C')}>￥{money(balance)}</Text>
        </Text>
        {method('online', '在线支付')}
      </View>
    </Card>
  );
}

type BarProps = Part &
  Pick<Parameters<typeof usePaying>[0], 'feeCodeList' | 'onPaid' | 'onRefused'>;

function PayBar({ payment, choice, change, ...ends }: BarProps) {
  const pay = usePaying({ amount: payment.amount, ...ends });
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
          <Text style={[s.fSize(14), s.color('#00AAA6')]}>《物流服务协议》</Text>
        </Button>
      </View>
      <MainButton label="去支付" onPress={() => pay(choice)} />
    </View>
  );
}

/** In place of a form whose documents are paid: leaves as soon as it is seen. */
function Paid({ leave }: { leave: () => void }) {
  const seen = useInFront();
  useEffect(() => {
    if (seen) leave();
  }, [seen]);
  return null;
}

/**
 * Pays fee documents, from the balance or online. What was paid can't be paid again: whoever comes
 * back to the form finds the documents as they stand by then.
 */
export function PaymentForm<Own extends Payment>(props: Props<Own>) {
  const { codes, load, fromList, due, details, facts, onPaid } = props;
  const navigation = useNavigation();
  const [chosen, setChosen] = useState<Choice>({});
  const change = (changes: Choice) => setChosen(was => ({ ...was, ...changes }));

  /** Without a payment once everything is paid: on the bank's page, on another phone, a moment ago. */
  async function unpaid() {
    const record = load();
    // Where the documents stand is told first, whatever has become of their record by then.
    record.catch(() => {});
    return isPaid(await standingOf(codes)) ? {} : { payment: await record };
  }

  function finish() {
    const here = navigation.isFocused();
    if (fromList && here) return NavigationService.replace('PayResult', { success: true });
    Toast.success('支付成功');
    // Whoever went elsewhere while the money was on its way stays there.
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
            <Due amount={payment.amount}>{due?.(payment)}</Due>
            {details?.(payment)}
            <Card title="开票类型">
              <InvoiceTypes {...partOf(payment)} />
              {facts(payment)}
            </Card>
            <Methods {...partOf(payment)} />
          </>
        ) : (
          <Paid leave={finish} />
        )
      }
    </DetailScreen>
  );
}
