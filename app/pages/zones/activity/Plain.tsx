import { View } from 'react-native';
import type { ActivityProduct } from '../../../api/records/activities';
import { openActivityProduct } from '../../../business/order/activityActions';
import { Lines, Pill, StepperNew, AtomicStyles as s, Tick } from '../../../ComponentLibrary';
import { ActivityGoods, type Phase } from './ActivityGoods';
import { allGone, takePicked } from './order';
import type { Pack } from './records';
import type { Picks } from './usePicks';

interface Props {
  pack: Pack;
  phase: Phase;
  picks: Picks;
}

/** Products that an activity sells one by one. */
export function Plain({ pack, phase, picks }: Props) {
  const { activity, products } = pack;
  const running = phase === 2;
  const pick = (id: ActivityProduct['id'], on: boolean) =>
    picks.set(pack, [...picks.idsIn(pack).filter(known => known !== id), ...(on ? [id] : [])]);
  return (
    <>
      <Lines of={products}>
        {product => {
          const { id, purchaseMinLimitQty: least = 1, purchaseLimitQty: most = 99 } = product;
          const refusal = picks.gone(id) ? allGone : undefined;
          return (
            <ActivityGoods
              key={id}
              activity={activity}
              product={product}
              phase={phase}
              status={picks.statusOf(id)}
              onPress={() => openActivityProduct(activity, product)}
              tick={
                running && (
                  <Tick
                    row={product.productCode}
                    on={picks.has(pack, id)}
                    refusal={refusal}
                    onPress={() => pick(id, !picks.has(pack, id))}
                  />
                )
              }
              right={
                running && (
                  <StepperNew
                    value={picks.piecesOf(pack, product)}
                    min={least}
                    max={most}
                    disabled={!!refusal}
                    onChange={quantity => {
                      picks.enter({ [id]: quantity });
                      pick(id, true);
                    }}
                    style={s.w(96)}
                  />
                )
              }
            />
          );
        }}
      </Lines>
      {running && ['直降', '后返'].includes(activity.discountTypeName ?? '') && (
        <View style={[s.udr, s.uje, s.mt(8)]}>
          <Pill
            label={activity.activityType === '抢购' ? '去下单' : '马上抢'}
            onPress={() => takePicked(pack, picks)}
          />
        </View>
      )}
    </>
  );
}
