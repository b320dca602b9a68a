import type { Id } from '../../../api/records/common';
import type { CheckProject } from '../../../api/records/visits';
import type { useSteps } from '../../../ComponentLibrary';
import { askSignature } from './askSignature';
import { resultOf } from './result';

interface SeenProjects {
  projects: CheckProject[];
  passed: Id[];
}

type Judgement = ReturnType<typeof resultOf> & { handwrittenId: Id };

/** Each back end has ways of its own; both give the id of what they keep. */
interface Ways {
  keep: (signature: string) => Promise<Id>;
  save: (judgement: Judgement) => Promise<Id>;
}

/** Has a store's judgement signed, and saves it once. After a change it must be signed again. */
export async function signJudgement(
  step: ReturnType<typeof useSteps>,
  { projects, passed }: SeenProjects,
  { keep, save }: Ways,
) {
  return step(
    'result',
    resultOf(projects, passed),
    async result => {
      const signature = await step('signature', result, askSignature);
      const handwrittenId = await step('upload', signature, keep);
      const id = await save({ ...result, handwrittenId });
      return { id, isPassed: result.checkResult === 'T' };
    },
    '点检结果已提交，不能再修改。是否按已提交的结果继续？',
  );
}
