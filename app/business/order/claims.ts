import { MainApiClient as api, ask, pages } from '../../api';
import type { Id } from '../../api/records/common';
import { sum } from '../../components/screen/figures';
import { confirm, notice } from '../../core/popups/dialogs';
import { messageOf, ShownError } from '../../core/ShownError';

interface Claimed {
  /** What has become of the order, and the list that knows the claim. */
  ended: string;
  lookAt: string;
  /** The claim, its activity, and the order that had taken pieces of it. */
  userActivityCode?: string;
  activityName?: string;
  dmsOrderCode?: string;
  /** "FX": a distributor's claim, of which its agent returns pieces. */
  type: '' | 'FX';
  lines: { productCode: Id; quantity: number }[];
}

/** The claim's products, each with how many pieces are noted as ordered. */
async function claimedProducts({ type, activityName, userActivityCode }: Claimed) {
  const asked = { type, activityName, pageNo: 1, pageSize: 100 };
  const { list } = await pages(api.marketActivity_queryResultListnd_GET, asked);
  return list
    .filter(({ orderCode }) => orderCode === userActivityCode)
    .flatMap(claim => [...(claim.slaveList ?? []), claim]);
}

/**
 * Returns the pieces that an ended order had claimed to their activity, so that they can be ordered
 * again; never more than are noted as ordered, for the order may not have been noted. A refused return can
 * be tried again; one without an answer isn't repeated, for it may have arrived.
 */
async function giveClaimBack(claimed: Claimed): Promise<void> {
  const { ended, lookAt, userActivityCode = '', dmsOrderCode, lines } = claimed;
  const products = await claimedProducts(claimed).catch(() => []);
  const returned = lines.map(({ productCode, quantity }) => {
    const noted = products.filter(({ actPro }) => `${actPro.productInfoId}` === `${productCode}`);
    return noted.length
      ? Math.min(
          quantity,
          sum(noted, ({ transNum }) => transNum),
        )
      : quantity;
  });
  try {
    await ask(api.marketActivity_changeTransFlagnd_POST, {
      userActivityCode,
      dmsOrderCode,
      qtys: returned.map(quantity => -quantity).join(','),
      productIds: lines.map(({ productCode }) => productCode).join(','),
    });
  } catch (failure) {
    if (failure instanceof ShownError) {
      const told = `${ended}，但占用的认购数量未退回：${messageOf(failure)}`;
      if (await confirm(told, { ok: '重新退回', cancel: '暂不处理' })) await giveClaimBack(claimed);
    } else await notice(`${ended}，但不确定认购数量是否已退回，请到“${lookAt}”查看`);
  }
}

interface Ending extends Claimed {
  /** The order as it is now. */
  look: () => Promise<{ status?: string }>;
  /** How it reads then. In any other state the other side has ended it, and returned the pieces. */
  states: string[];
}

/**
 * Ends an order that had claimed pieces, and returns them. If no answer comes, the order is loaded to see
 * whether it has ended: otherwise its pieces would never be returned.
 */
export async function endClaimed(asked: Promise<unknown>, { look, states, ...claimed }: Ending) {
  await asked.catch(async failure => {
    if (failure instanceof ShownError) throw failure;
    const { status = '' } = await look().catch((): { status?: string } => ({}));
    if (!states.includes(status)) throw failure;
  });
  await giveClaimBack(claimed);
}
