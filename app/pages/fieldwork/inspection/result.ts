import type { Id } from '../../../api/records/common';
import type { CheckProject } from '../../../api/records/visits';

const standardsOf = (projects: CheckProject[]) =>
  projects.flatMap(({ listStandar = [] }) => listStandar);

/** Without any standards, a store hasn't passed. */
export function isPassed(projects: CheckProject[], passedIds: Id[]) {
  const standards = standardsOf(projects);
  return standards.length > 0 && standards.every(({ id }) => passedIds.includes(id));
}

/** The result in the format of both back ends: "T" passed, "F" failed. */
export const resultOf = (projects: CheckProject[], passedIds: Id[]) => ({
  listDetail: standardsOf(projects).map(({ id: standardId }) => ({
    standardId,
    checkResult: passedIds.includes(standardId) ? 'T' : 'F',
  })),
  checkResult: isPassed(projects, passedIds) ? 'T' : 'F',
});
