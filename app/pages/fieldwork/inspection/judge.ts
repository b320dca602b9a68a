import type { Id } from '../../../api/records/common';
import type { useSteps } from '../../../ComponentLibrary';
import { askSignature } from './askSignature';
import { type Project, resultOf } from './result';

interface Seen {
  projects: Project[];
  passed: Id[];
}

type Judgement = ReturnType<typeof resultOf> & { handwrittenId: Id };

/** Each back end has ways of its own; both give the id of what they keep. */
interface Ways {
  keep: (signature: string) => Promise<Id>;
  save: (judgement: Judgement) => Promise<Id>;
}

/** Has a store's judgement signed, and saves it. Whoever changes what was signed signs anew. */
export async function judge(
  step: ReturnType<typeof useSteps>,
  { projects, passed }: Seen,
  { keep, save }: Ways,
) {
  const result = resultOf(projects, passed);
  const signed = JSON.stringify(result);
  const signature = await step(`signature ${signed}`, askSignature);
  const handwrittenId = await step(`upload ${signed}`, () => keep(signature));
  const id = await step(`result ${signed}`, () => save({ ...result, handwrittenId }));
  return { id, isPassed: result.checkResult === 'T' };
}
