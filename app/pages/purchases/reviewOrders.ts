import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';
import { prompt } from '../../ComponentLibrary';
import { BackendRefusal } from '../../core/request';

/** Approves orders of an agent's distributors; with a reason, rejects them. */
export async function reviewOrders(orders: Id[], rejection?: string) {
  const endpoint = rejection ? api.order_disAgreeOrdersnd_POST : api.order_agreeOrdersnd_POST;
  const fields = { ids: orders.join(','), remark: rejection ?? '同意' };
  const answer = await ask(endpoint, fields);
  if (answer !== 'success') throw new BackendRefusal('操作失败，请重试!');
}

/** Asks for a reason, and rejects the orders. Returns false if the user cancels. */
export async function rejectPurchases(orders: Id[]): Promise<boolean> {
  const reason = await prompt('确认是否驳回', {
    multiline: true,
    placeholder: '请输入驳回原因',
    check: text => (text ? undefined : '请填写驳回原因'),
    send: text => reviewOrders(orders, text),
  });
  return reason !== undefined;
}
