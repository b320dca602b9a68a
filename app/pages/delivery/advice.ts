import { MainApiClient as api, ask, raw } from '../../api';
import type { Advice } from '../../api/records/shipping';
import { NavigationService, Toast } from '../../ComponentLibrary';
import { isAcceptedCode } from '../../core/request';

interface OrderAdvice {
  advice: Advice[];
  /** The rating of the delivery in stars. 0 if there is none. */
  stars: number;
}

/** Loads the feedback about an order. If that is refused, the page is shown without it. */
export async function loadAdvice(orderCode: string): Promise<OrderAdvice> {
  const answer = await ask(api.orderAppraise_queryAppraisend_POST, { orderCode }, raw);
  if (!isAcceptedCode(answer.code)) Toast.fail(answer.msg || '咨询记录查询失败');
  return { advice: answer.type1 ?? [], stars: Number(answer.type3?.starNumber) || 0 };
}

/** An action that opens the form for questions and complaints about an order. */
export const seekAdvice = (orderCode: string) => ({
  label: '咨询',
  run: () => NavigationService.navigate('SeekAdviceFrom', { orderCode }),
});
