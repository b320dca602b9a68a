import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';
import { Refused } from '../../ComponentLibrary';

/** An agent approves its distributors' orders, or rejects them with a reason. */
export async function review(orders: Id[], rejection?: string) {
  const decide = rejection ? api.order_disAgreeOrdersnd_POST : api.order_agreeOrdersnd_POST;
  const asked = { ids: orders.join(','), remark: rejection ?? '同意' };
  const said = await ask(decide, asked, { pick: 'msg' });
  if (said !== 'success') throw new Refused('操作失败，请重试!');
}
