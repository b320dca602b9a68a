import { Fragment, useState } from 'react';
import { View } from 'react-native';
import { BottomBar } from '../../components/screen/BottomBar';
import { Cards, FormCard } from '../../components/screen/form/Cards';
import { cardsOf, type Field } from '../../components/screen/form/fields';
import { AskToLeave } from '../../components/screen/form/leaving';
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
import { DeliveryMethodPicker } from './DeliveryMethodPicker';
import { FeeBar } from './FeeBar';
import { choiceField, receiverFields, sectionOf } from './fields';
import { CombinationHead, SeriesTotals } from './GoodsCard';
import { LineRow } from './LineRow';
import { createOrder, goodsTotals, type Order, type OrderLine } from './order';
import type { LineLook, OrderSpec } from './spec';
import { useOrder } from './useOrder';
import { usePlaceOrder } from './usePlaceOrder';

function Form<O extends Order>({ initialOrder, ...spec }: OrderSpec<O> & { initialOrder: O }) {
  const form = useOrder(spec, initialOrder);
  const { order, retail, rebateOf, delivery } = form;
  const [isEdited, setIsEdited] = useState(false);
  /** For changes by the user; others come with what is loaded. */
  function set(changes: Partial<O>) {
    setIsEdited(true);
    return form.change(changes);
  }
  const change = set as (changes: Partial<Order>) => void;
  const changeLine: typeof form.changeLine = (id, changes) => {
    setIsEdited(true);
    form.changeLine(id, changes);
  };
  const placeOrder = usePlaceOrder(spec, form.complete, form.change as typeof change);
  const { method, methods, lines } = order;
  const { amount, quantity, volume } = goodsTotals(lines);
  const values = { values: order, set };

  const handlers = useStableHandlers({
    quantity: (id: OrderLine['id'], newQuantity: number) =>
      changeLine(id, { quantity: newQuantity } as Partial<O['lines'][number]>),
    retailPrice: (id: OrderLine['id'], price: string) =>
      change({ typedPrices: { ...order.typedPrices, [id]: price } }),
  });

  const looks = lines.map(line => spec.line(line, order));
  const startsGroup = (index: number) =>
    looks[index]?.group && looks[index]?.group?.code !== looks[index - 1]?.group?.code;

  const receiver = spec.receiver ?? receiverFields();
  const { remark: label = '订单备注' } = spec;
  const remark = label ? [{ label, key: 'remark', kind: 'text' } as Field<O>] : [];
  const choices = (section: ReturnType<typeof sectionOf>) =>
    spec.choices
      .filter(choice => sectionOf(choice, order) === section)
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
        <FormCard title="配送方式" hint={spec.methodsHelp ?? <Delivery />} {...values}>
          <DeliveryMethodPicker
            methods={methods}
            method={method}
            arrival={delivery.arrival}
            onPick={newMethod => change({ method: newMethod })}
            onRetry={spec.loadMethods && (() => whileBusy(form.reloadMethods()))}
          />
        </FormCard>
        {card('收货信息', [...choices('receiver'), ...receiver])}
        <FormCard title="商品清单" hint={spec.goodsLink?.(order, set)} {...values}>
          <View style={[s.plr(12), s.pb(8)]}>
            <Lines of={lines}>
              {(line, index) => (
                <Fragment key={line.id}>
                  {startsGroup(index) && <CombinationHead {...looks[index]?.group} />}
                  <LineRow
                    line={line}
                    look={looks[index] as LineLook}
                    rebate={rebateOf(line)}
                    onQuantity={handlers.quantity}
                    retail={retail}
                    onRetail={handlers.retailPrice}
                    fee={line.quantity ? delivery.feeFor(line) : undefined}
                  />
                  {spec.belowLine?.(line, changes => changeLine(line.id, changes))}
                </Fragment>
              )}
            </Lines>
            <SeriesTotals
              goods={lines.map((line, index) => ({ ...(looks[index] as LineLook), ...line }))}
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
                // Resets the day, because each delivery method has its own days.
                key={method?.id}
                defaultDate={delivery.firstDay}
                callBack={day => form.change({ day } as Partial<O>)}
              />
            </View>
          )}
        </FormCard>
        {spec.children?.(order, set)}
      </PageScroll>
      {isEdited && <AskToLeave values={order} />}
      <FeeBar {...delivery} />
      <BottomBar>
        <Totals quantity={quantity} volume={volume} amount={amount} hint={<Hint />} />
        <BuyButton label={spec.submitLabel?.(order) ?? '提交订单'} onPress={placeOrder} />
      </BottomBar>
    </View>
  );
}

/**
 * The form for any kind of order. It loads the order, lets the user complete it, checks it, asks
 * for approval, sends it once, and shows the result.
 */
export const OrderForm = <O extends Order>(spec: OrderSpec<O>) => (
  <Page title={spec.title}>
    <Detail<O>
      getData={async () => createOrder(await spec.load())}
      render={order => <Form<O> {...spec} initialOrder={order} />}
    />
  </Page>
);
