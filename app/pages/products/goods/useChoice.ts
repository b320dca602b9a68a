import { useState } from 'react';
import type { Id } from '../../../api/records/common';
import { type PolicyOfLine, policyOfLine } from '../../../business/goods/policies';
import { loadRebate } from '../../../business/goods/pricesAndStock';
import { perform } from '../../../ComponentLibrary';
import { useAnswer } from '../../../core/frames/useAnswer';
import { whileBusy } from '../../../core/kit/whileBusy';
import { setFavourite } from './actions';
import { loadFavourite } from './load';
import type { GoodsParams, GoodsRecord } from './records';
import { policyFromCart, unitPrice, variantOf } from './rules';

/** The user's choices for the selected colour. */
interface UserChoices {
  quantity: number;
  policy?: PolicyOfLine;
  favourite?: boolean;
}

const initialChoices: UserChoices = { quantity: 1 };

/** The selected colour, the user's choices for it, and the resulting price. */
export function useChoice(goods: GoodsRecord, params: GoodsParams, variantId: Id) {
  const { product } = goods;
  const { orgId, orgCode = product.orgCode } = params;
  const [userChoices, setUserChoices] = useState(initialChoices);
  const change = (changes: Partial<UserChoices>) =>
    setUserChoices(previous => ({ ...previous, ...changes }));

  const chosenPolicy = userChoices.policy ?? policyFromCart(goods.versionList, params.policy);
  const { pricingGroupCode: pricingGroup } = chosenPolicy.policy ?? {};
  const policyRebate = useAnswer(
    chosenPolicy.policy && `${variantId} ${chosenPolicy.policy.id}`,
    () =>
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

  const isFavourite = userChoices.favourite ?? !!goods.favourite;
  async function toggle() {
    await whileBusy(setFavourite({ orgId, id: variantId }, !isFavourite));
    change({ favourite: !isFavourite });
  }

  return {
    variantId,
    variant: variantOf(goods, variantId),
    quantity: userChoices.quantity,
    setQuantity: (quantity: number) => change({ quantity }),
    chosenPolicy,
    setPolicy: (...policy: Parameters<typeof policyOfLine>) =>
      change({ policy: policyOfLine(...policy) }),
    // The price under a policy is unknown until the policies are loaded.
    price: params.policy && !goods.complete ? undefined : unitPrice(goods, chosenPolicy.policy),
    rebate: chosenPolicy.policy ? policyRebate.value?.returnAmount : goods.returnAmount,
    favourite: isFavourite,
    toggleFavourite: () =>
      perform({ label: '收藏', send: toggle, inPlace: true }, variantId, async () =>
        change(await loadFavourite({ orgId, variantId })),
      ),
    /** Choices don't apply to other colours. */
    reset: () => setUserChoices(initialChoices),
  };
}

export type Choice = ReturnType<typeof useChoice>;
