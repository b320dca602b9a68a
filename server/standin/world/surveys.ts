/*
 * Keeps the dealer surveys of the world and the answers given to them. The seeds put three surveys
 * into the world, and surveysOf sorts them by whether an account is among the answers.
 * answerSurvey searches the unanswered ones and adds the answer to the survey itself.
 */
import { hoursSince, timeIn } from '../dates';
import { refuse } from '../kit';
import { addToWorld, type World } from './';

interface Answer {
  account: string;
  at: string;
  minutes: number;
}

/** A survey among dealers. */
interface Questionnaire {
  id: number;
  title: string;
  anonymous: boolean;
  by: string;
  created: string;
  answers: Answer[];
}

declare module './' {
  interface World {
    surveys: Questionnaire[];
  }
}

const seeds: [title: string, by: string, anonymous: boolean, days: number][] = [
  ['春季新品满意度调研', '产品企划部', false, 2],
  ['经销商门户使用体验', '数字化部', true, 6],
  ['物流服务年度调研', '物流服务部', false, 40],
];

addToWorld('surveys', world =>
  seeds.map(([title, by, anonymous, days], index) => ({
    id: world.nextId(),
    title,
    by,
    anonymous,
    created: timeIn(world, -24 * days),
    answers: index === 2 ? [{ account: 'demo', at: timeIn(world, -24 * 38), minutes: 3 }] : [],
  })),
);

/** The surveys that an account has answered, or those that it hasn't. */
export const surveysOf = (world: World, account: string, isAnswered: boolean) =>
  world.surveys.filter(
    ({ answers }) => answers.some(answer => answer.account === account) === isAnswered,
  );

export function answerSurvey(world: World, id: unknown, account: string) {
  const survey = surveysOf(world, account, false).find(survey => `${survey.id}` === `${id}`);
  if (!survey) return refuse('问卷已作答');
  // Capped by the survey's age in minutes, rounded up: one made 2 days ago gives min(5, 2880) = 5,
  // one made 90 seconds ago gives 2.
  const minutes = Math.min(5, Math.ceil(60 * hoursSince(world, survey.created)));
  survey.answers.push({ account, at: timeIn(world), minutes });
}
