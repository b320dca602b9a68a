/*
 * Sends the cart's small changes to the server. These requests report refusal in their answer
 * instead of failing, so expectYes turns any answer but "Y" into an error that the buyer can read.
 */
import { MainApiClient as api, ask, raw } from '../../../api';
import { refreshCartCount, ShownError, Toast } from '../../../ComponentLibrary';
import { outcome } from '../../../core/outcome';
import type { CartRow } from './records';

/** The cart answers "Y" if it has done something. Otherwise it gives no reason. */
async function expectYes(request: Promise<unknown>, refusal: string) {
  // A request that fails by itself throws at the await, so its own error is passed on and not the
  // refusal text.
  if ((await request) !== 'Y') throw new ShownError(refusal);
}

export const saveQuantity = (cartId: CartRow['id'], quantity: number) =>
  expectYes(
    ask(api.cart_updateQuantitynd_POST, { cartId, quantity }, raw),
    '修改货物数量失败，请重试！',
  );

export async function addToFavourites({ orgId, productId: id }: CartRow) {
  const add = () => ask(api.oftenProduct_addOftenProductnd_POST, { orgId, id }, raw);
  // The request is started inside the callback, so that outcome covers it from the start. The
  // success message is reached only if nothing was thrown.
  await outcome(() => expectYes(add(), '商品已存在'), '未收到结果，请到收藏夹确认');
  Toast.success('收藏成功');
}

export async function removeLines(lines: CartRow[]) {
  const ids = lines.map(({ id }) => id).join(',');
  // The field depends on the number of lines: ids 4 and 9 are sent as cartIds "4,9", a single 4 as
  // cartId "4".
  const fields = lines.length > 1 ? { cartIds: ids } : { cartId: ids };
  // The count is refreshed after a failure, too, since lines may be gone although no "Y" arrived.
  await expectYes(ask(api.cart_deleteProductnd_POST, fields, raw), '删除失败').finally(
    refreshCartCount,
  );
}
