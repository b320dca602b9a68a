import { Fragment } from 'react';
import { View } from 'react-native';
import { BottomBar } from '../../components/screen/BottomBar';
import { Cards, FormCard } from '../../components/screen/form/Cards';
import { cardsOf, type Field } from '../../components/screen/form/fields';
import { Lines } from '../../components/screen/Lines';
import { Page } from '../../components/screen/Page';
import { PageScroll } from '../../components/screen/PageScroll';
import { Totals } from '../../components/screen/Totals';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { Detail } from '../../core/frames/Detail';
import { useStableHandlers } from '../../core/frames/useStableHandlers';
import { whileBusy } from '../../core/kit/whileBusy';
import { Delivery } from '../checkout/Delivery';
import { ExpectedDeliveryDate } from '../checkout/ExpectedDeliveryDate';
import { Hint } from '../checkout/Hint';
import { BuyButton } from '../goods/BuyButton';
import { DeliveryWays } from './DeliveryWays';
import { FeeBar } from './FeeBar';
import { choiceField, placeOf, receiverFields } from './fields';
import { CombinationHead, SeriesTotals } from './goods';
import { LineRow } from './LineRow';
import { beginOrder, goodsTotals, type Order, type OrderLine } from './order';
import type { LineLook, OrderSpec } from './spec';
import { useOrder } from './useOrder';
import { usePlacing } from './usePlacing';

function Form<O extends Order>({ begun, ...spec }: OrderSpec<O> & { begun: O }) {
  const form = useOrder(spec, begun);
  const { order, change: set, changeLine, retail, rebateOf, delivery } = form;
  const change = set as (changes: Partial<Order>) => void;
  const place = usePlacing(spec, form.complete, change);
  const { method, methods, lines } = order;
  const { amount, quantity, volume } = goodsTotals(lines);
  const values = { values: order, set };

  const on = useStableHandlers({
    quantity: (id: OrderLine['id'], entered: number) =>
      changeLine(id, { quantity: entered } as Partial<O['lines'][number]>),
    retailPrice: (id: OrderLine['id'], price: string) =>
      change({ typedPrices: { ...order.typedPrices, [id]: price } }),
  });

  const looks = lines.map(line => spec.line(line, order));
  const begins = (at: number) =>
    looks[at]?.group && looks[at]?.group?.code !== looks[at - 1]?.group?.code;

  const receiver = spec.receiver ?? receiverFields();
  const { remark: label = '订单备注' } = spec;
  const remark = label ? [{ label, key: 'remark', kind: 'text' } as Field<O>] : [];
  const choices = (place: ReturnType<typeof placeOf>) =>
    spec.choices
      .filter(choice => placeOf(choice, order) === place)
      .map(choice => choiceField(choice, order, set));
  const card = (title: string, [first, ...rest]: Field<O>[]) => (
    <Cards
      {...values}
      cards={first ? cardsOf([{ ...first, section: title }, ...rest], order) : []}
    />
  );

  return (
    <View style={s.uf1}>
      <PageScroll style={s.uf1} contentContainerStyle={s.pb(16)}>
        {spec.header?.(order)}
        {card('采购信息', choices('first'))}
        <FormCard title="配送方式" hint={spec.waysHelp ?? <Delivery />} {...values}>
          <DeliveryWays
            methods={methods}
            method={method}
            arrival={delivery.arrival}
            onPick={picked => change({ method: picked })}
            onRetry={spec.methods && (() => whileBusy(form.askWays()))}
          />
        </FormCard>
        {card('收货信息', [...choices('receiver'), ...receiver])}
        <FormCard title="商品清单" hint={spec.goods?.(order, set)} {...values}>
          <View style={[s.plr(12), s.pb(8)]}>
            <Lines of={lines}>
              {(line, at) => (
                <Fragment key={line.id}>
                  {begins(at) && <CombinationHead {...looks[at]?.group} />}
                  <LineRow
                    line={line}
                    look={looks[at] as LineLook}
                    rebate={rebateOf(line)}
                    onQuantity={on.quantity}
                    retail={retail}
                    onRetail={on.retailPrice}
                    fee={line.quantity ? delivery.feeFor(line) : undefined}
                  />
                  {spec.below?.(line, changes => changeLine(line.id, changes))}
                </Fragment>
              )}
            </Lines>
            <SeriesTotals
              goods={lines.map((line, at) => ({ ...(looks[at] as LineLook), ...line }))}
              series={spec.series}
            />
            {!lines.length && (
              <Text style={[s.ptb(16), s.utxc, s.fSize(13), s.color('#86909C')]}>还未选择商品</Text>
            )}
          </View>
        </FormCard>
        <FormCard
          title="订单信息"
          fields={[...choices('order'), ...(spec.fields ?? []), ...remark]}
          {...values}
        >
          {delivery.charged && (
            <View style={s.plr(12)}>
              <ExpectedDeliveryDate
                // Other ways of delivery have other days.
                key={method?.id}
                defaultDate={delivery.firstDay}
                callBack={day => change({ day })}
              />
            </View>
          )}
        </FormCard>
        {spec.children?.(order, set)}
      </PageScroll>
      <FeeBar {...delivery} />
      <BottomBar>
        <Totals quantity={quantity} volume={volume} amount={amount} hint={<Hint />} />
        <BuyButton label={spec.submit?.(order) ?? '提交订单'} onPress={place} />
      </BottomBar>
    </View>
  );
}

/**
 * The confirmation of an order, whatever is ordered and from whom: loads what is to be ordered, asks
 * what it still lacks, checks it, has it approved, sends it once and leads on to its result.
 */
export const OrderForm = <O extends Order>(spec: OrderSpec<O>) => (
  <Page title={spec.title}>
    <Detail<O>
      getData={async () => beginOrder(await spec.load())}
      render={begun => <Form<O> {...spec} begun={begun} />}
    />
  </Page>
);
