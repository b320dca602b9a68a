import { MainApiClient as api, ask, raw } from '../../api';
import type { Advice } from '../../api/records/shipping';
import { NavigationService, Toast } from '../../ComponentLibrary';
import { isAcceptedCode } from '../../core/request';

interface OrderAdvice {
  /** Questions and complaints. */
  advice: Advice[];
  /** How many stars its delivery got, once it was judged. */
  stars: number;
}

/** What was said of an order's delivery. The page shows without it where that is refused. */
export async function saidOf(orderCode: string): Promise<OrderAdvice> {
  const answer = await ask(api.orderAppraise_queryAppraisend_POST, { orderCode }, raw);
  if (!isAcceptedCode(answer.code)) Toast.fail(answer.msg || '咨询记录查询失败');
  return { advice: answer.type1 ?? [], stars: Number(answer.type3?.starNumber) || 0 };
}

/** Asks the service about an order, or complains. */
export const seekAdvice = (orderCode: string) => ({
  label: '咨询',
  run: () => NavigationService.navigate('SeekAdviceFrom', { orderCode }),
});
