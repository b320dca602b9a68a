import type { Id } from '../../../api/records/common';

/** What the maker wants to see in a store, with the standards that it is judged by. */
export interface Project {
  checkProject: string;
  listStandar?: { id: Id; standard: string; contentRead?: string }[];
}

const standardsOf = (projects: Project[]) =>
  projects.flatMap(({ listStandar = [] }) => listStandar);

export const isPassed = (projects: Project[], passed: Id[]) =>
  standardsOf(projects).every(({ id }) => passed.includes(id));

/** The judgement as both back ends keep it: "T" passed, "F" failed. */
export const resultOf = (projects: Project[], passed: Id[]) => ({
  listDetail: standardsOf(projects).map(({ id: standardId }) => ({
    standardId,
    checkResult: passed.includes(standardId) ? 'T' : 'F',
  })),
  checkResult: isPassed(projects, passed) ? 'T' : 'F',
});
