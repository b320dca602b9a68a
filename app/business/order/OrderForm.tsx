import { KeyboardAvoidingView, ScrollView, View } from 'react-native';
import { BottomBar } from '../../components/screen/BottomBar';
import { money } from '../../components/screen/figures';
import { ChipRow } from '../../components/screen/form/ChipRow';
import { FormCard } from '../../components/screen/form/FormCard';
import type { Field } from '../../components/screen/form/fields';
import { Page } from '../../components/screen/Page';
import { Totals } from '../../components/screen/Totals';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { Detail } from '../../core/frames/Detail';
import { useSteady } from '../../core/frames/useSteady';
import { whileBusy } from '../../core/kit/whileBusy';
import { isIOS } from '../../core/PlatformFlags';
import { Delivery } from '../checkout/Delivery';
import { ExpectedDeliveryDate } from '../checkout/ExpectedDeliveryDate';
import { Hint } from '../checkout/Hint';
import { RecognitionAddress } from '../checkout/RecognitionAddress';
import type { RecognizedAddress } from '../checkout/recognised';
import { BuyButton } from '../goods/BuyButton';
import { earliestDay, feeOf } from './fee';
import { choiceField, receiverFields, remarkField } from './fields';
import { LineRow } from './LineRow';
import { begin, type Kind, type Order, type OrderLine, totalsOf, waysOf } from './order';
import type { OrderSpec } from './spec';
import { UserCard } from './UserCard';
import { useOrder } from './useOrder';
import { usePlacing } from './usePlacing';

const recognisedIn = (found: RecognizedAddress): Partial<Order> => ({
  regions: {
    province: found.province,
    city: found.city,
    district: found.country,
    town: found.town,
  },
  street: found.userAddress,
  ...(found.userName && { contact: found.userName }),
  ...(found.phone && { phone: found.phone }),
});

/** Choices that say where the goods go stand with whoever takes them. */
const isDestination = (kind: Kind, { method }: Order) =>
  kind === 'store' || (!method?.toUser && ['warehouse', 'address', 'keeper'].includes(kind));

const told = [s.plr(12), s.ptb(10), s.fSize(12), s.lh(18)];

function Form<O extends Order>({ begun, ...spec }: OrderSpec<O> & { begun: O }) {
  const form = useOrder(spec, begun);
  const { order, retail, rebates, arrival, charged, fee } = form;
  const change = form.change as (changes: Partial<Order>) => void;
  const place = usePlacing(spec, form.complete, change);
  const { method, methods, lines } = order;
  const { amount, quantity, volume } = totalsOf(lines);
  const rows = { values: order as Order, set: change };
  const feeTold = fee.failure ? '暂未算出' : fee.loading ? '计算中' : undefined;

  const askAgain = async () => change(waysOf(await whileBusy(spec.methods(order))));
  const on = useSteady({
    retailPrice: (id: OrderLine['id'], price: string) =>
      change({ typedPrices: { ...order.typedPrices, [id]: price } }),
  });
  const choices = (destination: boolean) =>
    spec.choices
      .filter(({ kind }) => isDestination(kind, order) === destination)
      .map(choice => choiceField(choice, order, form.change));

  return (
    <KeyboardAvoidingView behavior={isIOS ? 'padding' : undefined} style={s.uf1}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        style={s.uf1}
        contentContainerStyle={s.pb(16)}
      >
        <FormCard title="配送方式" hint={<Delivery />} {...rows}>
          <View style={[s.plr(12), s.pt(6), s.pb(12)]}>
            <ChipRow
              label="配送方式"
              options={methods.map(({ code, name }) => ({ key: code, name }))}
              chosen={method?.code}
              onPick={({ key }) => change({ method: methods.find(({ code }) => code === key) })}
            />
          </View>
          {!methods.length && (
            <Button onPress={askAgain}>
              <Text style={[told, s.color('#86909C')]}>暂无可选的配送方式，点击重试</Text>
            </Button>
          )}
          {!!method?.msg && <Text style={[told, s.color('#D9161C')]}>{method.msg}</Text>}
          {arrival && (
            <Text style={[told, s.color('#B06D1F'), s.bgColor('#FFF7E8')]}>
              今日{arrival.until}前下单，预计{arrival.day}送达
            </Text>
          )}
        </FormCard>
        <FormCard
          title="收货信息"
          fields={[...choices(true), ...(receiverFields as Field<O>[])]}
          values={order}
          set={form.change}
          helper={
            method?.toUser && (
              <RecognitionAddress
                callBack={found => change(recognisedIn(found))}
                style={[s.plr(12), s.pb(6)]}
              />
            )
          }
        />
        {method?.endUser && <UserCard order={rows.values} change={change} />}
        <FormCard title="商品清单" {...rows}>
          <View style={[s.plr(12), s.pb(8)]}>
            {lines.map(line => (
              <LineRow
                key={line.id}
                line={line}
                look={spec.line(line, order)}
                rebate={rebates[line.id]}
                retail={retail}
                onRetail={on.retailPrice}
                fee={charged ? (feeTold ?? feeOf(fee.value, line.productId)) : undefined}
              />
            ))}
          </View>
        </FormCard>
        <FormCard
          title="订单信息"
          fields={[...choices(false), ...(spec.fields ?? []), remarkField as Field<O>]}
          values={order}
          set={form.change}
        >
          {charged && (
            <View style={s.plr(12)}>
              <ExpectedDeliveryDate
                defaultDate={fee.loading ? '' : earliestDay(fee.value)}
                callBack={day => change({ day })}
              />
            </View>
          )}
        </FormCard>
        {spec.children?.(order, form.change)}
      </ScrollView>
      {charged && (
        <Button
          disabled={!fee.failure}
          onPress={fee.reload}
          style={[s.udr, s.ujb, s.plr(12), s.ptb(8), s.bgColor('#FFF7E8')]}
        >
          <Text style={[s.fSize(12), s.color('#B06D1F')]}>
            {fee.failure ? `${fee.failure}，点击重试` : '配送服务费'}
          </Text>
          <Text style={[s.fSize(12), s.color('#B06D1F')]}>
            {feeTold ?? `￥${money(fee.value?.totalAmount)}`}
          </Text>
        </Button>
      )}
      <BottomBar>
        <Totals quantity={quantity} volume={volume} amount={amount} hint={<Hint />} />
        <BuyButton label="提交订单" onPress={place} />
      </BottomBar>
    </KeyboardAvoidingView>
  );
}

/**
 * The confirmation of an order, whatever is ordered and from whom: loads what is to be ordered, asks
 * what it still lacks, checks it, has it approved, sends it once and leads on to its result.
 */
export const OrderForm = <O extends Order>(spec: OrderSpec<O>) => (
  <Page title={spec.title}>
    <Detail<O>
      noKeyBoardHeight
      getData={async () => begin(await spec.load())}
      render={begun => <Form<O> {...spec} begun={begun} />}
    />
  </Page>
);
