import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';
import { prompt } from '../../ComponentLibrary';
import { BackendRefusal } from '../../core/request';

/** An agent approves its distributors' orders, or rejects them with a reason. */
export async function review(orders: Id[], rejection?: string) {
  const decide = rejection ? api.order_disAgreeOrdersnd_POST : api.order_agreeOrdersnd_POST;
  const asked = { ids: orders.join(','), remark: rejection ?? '同意' };
  const said = await ask(decide, asked);
  if (said !== 'success') throw new BackendRefusal('操作失败，请重试!');
}

/** Asks why; false when the user thought better of it. */
export async function rejectPurchases(orders: Id[]): Promise<boolean> {
  const reason = await prompt('确认是否驳回', {
    multiline: true,
    placeholder: '请输入驳回原因',
    check: text => (text ? undefined : '请填写驳回原因'),
    send: text => review(orders, text),
  });
  return reason !== undefined;
}
