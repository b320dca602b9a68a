import type { Id } from '../../../api/records/common';
import type { CheckProject } from '../../../api/records/visits';
import type { useSteps } from '../../../ComponentLibrary';
import { askSignature } from './askSignature';
import { resultOf } from './result';

interface CheckedProjects {
  projects: CheckProject[];
  passed: Id[];
}

type SignedResult = ReturnType<typeof resultOf> & { handwrittenId: Id };

/** Each back end stores signature and result differently. Both functions return the id. */
interface ResultStorage {
  uploadSignature: (signature: string) => Promise<Id>;
  saveResult: (result: SignedResult) => Promise<Id>;
}

/** Has an inspection's result signed, and saves it once. After a change it must be signed again. */
export async function signResult(
  step: ReturnType<typeof useSteps>,
  { projects, passed }: CheckedProjects,
  { uploadSignature, saveResult }: ResultStorage,
) {
  return step(
    'result',
    resultOf(projects, passed),
    async result => {
      const signature = await step('signature', result, askSignature);
      const handwrittenId = await step('upload', signature, uploadSignature);
      const id = await saveResult({ ...result, handwrittenId });
      return { id, isPassed: result.checkResult === 'T' };
    },
    '点检结果已提交，不能再修改。是否按已提交的结果继续？',
  );
}
