import type { Id } from '../../../api/records/common';
import type { CheckProject } from '../../../api/records/visits';

const standardsOf = (projects: CheckProject[]) =>
  projects.flatMap(({ listStandar = [] }) => listStandar);

/** Without any standards, a store hasn't passed. */
export function isPassed(projects: CheckProject[], passed: Id[]) {
  const standards = standardsOf(projects);
  return standards.length > 0 && standards.every(({ id }) => passed.includes(id));
}

/** The result in the format of both back ends: "T" passed, "F" failed. */
export const resultOf = (projects: CheckProject[], passed: Id[]) => ({
  listDetail: standardsOf(projects).map(({ id: standardId }) => ({
    standardId,
    checkResult: passed.includes(standardId) ? 'T' : 'F',
  })),
  checkResult: isPassed(projects, passed) ? 'T' : 'F',
});
