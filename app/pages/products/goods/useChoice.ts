import { useState } from 'react';
import type { Id } from '../../../api/records/common';
import { type PolicyOfLine, policyOfLine } from '../../../business/goods/policies';
import { loadRebate } from '../../../business/goods/pricesAndStock';
import { perform } from '../../../ComponentLibrary';
import { useAnswer } from '../../../core/frames/useAnswer';
import { whileBusy } from '../../../core/kit/whileBusy';
import { setFavourite } from './actions';
import { favouriteOf } from './load';
import type { GoodsParams, GoodsRecord } from './records';
import { ownPrice, policyFromCart, variantOf } from './rules';

/** What the user has chosen for the colour shown. */
interface Chosen {
  quantity: number;
  policy?: PolicyOfLine;
  favourite?: boolean;
}

const untouched: Chosen = { quantity: 1 };

/** The colour shown, with what the user has chosen for it, and what it then costs. */
export function useChoice(goods: GoodsRecord, params: GoodsParams, variantId: Id) {
  const { product } = goods;
  const { orgId, orgCode = product.orgCode } = params;
  const [chosen, setChosen] = useState(untouched);
  const change = (changes: Partial<Chosen>) => setChosen(was => ({ ...was, ...changes }));

  const line = chosen.policy ?? policyFromCart(goods.versionList, params.policy);
  const { pricingGroupCode: pricingGroup } = line.policy ?? {};
  const policyRebate = useAnswer(line.policy && `${variantId} ${line.policy.id}`, () =>
    loadRebate(
      {
        productId: variantId,
        orgId,
        orgCode,
        isFenXiao: 'N',
        model: product.modelSap || product.productName || '',
      },
      { pricingGroup },
    ),
  );

  const favourite = chosen.favourite ?? !!goods.favourite;
  async function toggle() {
    await whileBusy(setFavourite({ orgId, id: variantId }, !favourite));
    change({ favourite: !favourite });
  }

  return {
    variantId,
    variant: variantOf(goods, variantId),
    quantity: chosen.quantity,
    setQuantity: (quantity: number) => change({ quantity }),
    line,
    setPolicy: (...policy: Parameters<typeof policyOfLine>) =>
      change({ policy: policyOfLine(...policy) }),
    // Until the policies are known, so is not the price under one of them.
    price: params.policy && !goods.complete ? undefined : ownPrice(goods, line.policy),
    rebate: line.policy ? policyRebate.value?.returnAmount : goods.returnAmount,
    favourite,
    toggleFavourite: () =>
      perform({ label: '收藏', send: toggle, inPlace: true }, variantId, async () =>
        change(await favouriteOf({ orgId, variantId })),
      ),
    /** Nothing of it holds for another colour. */
    forget: () => setChosen(untouched),
  };
}

export type Choice = ReturnType<typeof useChoice>;
