import { View } from 'react-native';
import type { ActivityProduct } from '../../../api/records/activities';
import { openActivityProduct } from '../../../business/order/activityActions';
import { Lines, Pill, StepperNew, AtomicStyles as s, Tick } from '../../../ComponentLibrary';
import { ActivityGoods, type Phase } from './ActivityGoods';
import { allSoldOut, buySelected } from './order';
import type { Pack } from './records';
import type { Picks } from './usePicks';

interface Props {
  pack: Pack;
  phase: Phase;
  picks: Picks;
}

/** Products that an activity sells separately. */
export function PlainProducts({ pack, phase, picks }: Props) {
  const { activity, products } = pack;
  const isRunning = phase === 2;
  const select = (id: ActivityProduct['id'], isSelected: boolean) =>
    picks.set(pack, [
      ...picks.idsIn(pack).filter(otherId => otherId !== id),
      ...(isSelected ? [id] : []),
    ]);
  return (
    <>
      <Lines of={products}>
        {product => {
          const { id, purchaseMinLimitQty: min, purchaseLimitQty: max = 99 } = product;
          const refusal = picks.isSoldOut(id) ? allSoldOut : undefined;
          return (
            <ActivityGoods
              key={id}
              activity={activity}
              product={product}
              phase={phase}
              status={picks.statusOf(id)}
              onPress={() => openActivityProduct(activity, product, () => select(id, false))}
              tick={
                isRunning && (
                  <Tick
                    rowName={product.productCode}
                    on={picks.has(pack, id)}
                    refusal={refusal}
                    onPress={() => select(id, !picks.has(pack, id))}
                  />
                )
              }
              right={
                isRunning && (
                  <StepperNew
                    value={picks.pieceCount(pack, product)}
                    min={Number(min) || 1}
                    max={max}
                    disabled={!!refusal}
                    onChange={quantity => {
                      picks.setQuantities({ [id]: quantity });
                      select(id, true);
                    }}
                    style={s.w(96)}
                  />
                )
              }
            />
          );
        }}
      </Lines>
      {isRunning && ['直降', '后返'].includes(activity.discountTypeName ?? '') && (
        <View style={[s.udr, s.uje, s.mt(8)]}>
          <Pill
            label={activity.activityType === '抢购' ? '去下单' : '马上抢'}
            onPress={() => buySelected(pack, picks)}
          />
        </View>
      )}
    </>
  );
}
