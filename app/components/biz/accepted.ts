import { Toast } from '../../core/kit';
import { Refused } from '../../core/Refused';
import type { Answer } from '../../core/request';

/** An accepted answer; the reason of a refused one is told here, where nothing else would. */
export async function accepted(asked: Promise<Answer>): Promise<Answer> {
  const answer = await asked;
  if (Number(answer?.code) === 0) return answer;
  if (answer?.msg) Toast.fail(answer.msg);
  throw new Refused('', 'silent');
}
