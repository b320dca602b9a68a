import { MainApiClient as api, ask, pages } from '../../api';
import type { Id } from '../../api/records/common';
import { sum } from '../../components/screen/figures';
import { confirm, notice } from '../../core/popups/dialogs';
import { messageOf, ShownError } from '../../core/ShownError';
import { loadAfterLostAnswer } from './loadAfterLostAnswer';

interface Claimed {
  /** For messages: what happened to the order, and the page that shows the claim. */
  ended: string;
  lookAt: string;
  /** Code of the claim, name of its activity, and code of the order that used its pieces. */
  userActivityCode?: string;
  activityName?: string;
  dmsOrderCode?: string;
  /** "FX": the claim belongs to a distributor, and its agent returns the pieces. */
  type: '' | 'FX';
  lines: { productCode: Id; quantity: number }[];
}

/** The products of the claim, each with the number of pieces that are recorded as ordered. */
async function loadClaimedProducts({ type, activityName, userActivityCode }: Claimed) {
  const query = { type, activityName, pageNo: 1, pageSize: 100 };
  const { list } = await pages(api.marketActivity_queryResultListnd_GET, query);
  return list
    .filter(({ orderCode }) => orderCode === userActivityCode)
    .flatMap(claim => [...(claim.slaveList ?? []), claim]);
}

/**
 * Returns the claimed pieces of an ended order to their activity, so that they can be ordered
 * again. It never returns more than are recorded as ordered, because the order may not have been
 * recorded. The user can repeat a refused return, but not one without an answer: it may have
 * succeeded.
 */
async function returnPieces(claimed: Claimed): Promise<void> {
  const { ended, lookAt, userActivityCode = '', dmsOrderCode, lines } = claimed;
  const products = await loadClaimedProducts(claimed).catch(() => []);
  const quantities = lines.map(({ productCode, quantity }) => {
    const recordedProducts = products.filter(
      ({ actPro }) => `${actPro.productInfoId}` === `${productCode}`,
    );
    return recordedProducts.length
      ? Math.min(
          quantity,
          sum(recordedProducts, ({ transNum }) => transNum),
        )
      : quantity;
  });
  try {
    await ask(api.marketActivity_changeTransFlagnd_POST, {
      userActivityCode,
      dmsOrderCode,
      qtys: quantities.map(quantity => -quantity).join(','),
      productIds: lines.map(({ productCode }) => productCode).join(','),
    });
  } catch (failure) {
    if (failure instanceof ShownError) {
      const message = `${ended}，但占用的认购数量未退回：${messageOf(failure)}`;
      if (await confirm(message, { ok: '重新退回', cancel: '暂不处理' }))
        await returnPieces(claimed);
    } else await notice(`${ended}，但不确定认购数量是否已退回，请到“${lookAt}”查看`);
  }
}

interface Ending extends Claimed {
  loadOrder: () => Promise<{ status?: string }>;
  /**
   * The states of an order that was ended by this request. In any other state, the other side ended
   * it and returned the pieces.
   */
  endedStates: string[];
}

/**
 * Ends an order that used claimed pieces, and returns them. If no answer comes, the order is loaded
 * to see whether it has ended: otherwise its pieces would never be returned.
 */
export async function endClaimedOrder(
  request: Promise<unknown>,
  { loadOrder, endedStates, ...claimed }: Ending,
) {
  await request.catch(async failure => {
    if (failure instanceof ShownError) throw failure;
    const order = await loadAfterLostAnswer(loadOrder);
    if (!endedStates.includes(order?.status ?? '')) throw failure;
  });
  await returnPieces(claimed);
}
