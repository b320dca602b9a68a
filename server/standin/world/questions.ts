import { timeIn } from '../dates';
import { type Fields, refuse } from '../kit';
import { addToWorld, type World } from './';
import type { Account } from './accounts';
import { markDone, sendNotice } from './messages';
import { purchasesOf } from './orders';

/** A question or complaint to the maker. */
interface Question {
  id: number;
  /** The account that asked. */
  by: string;
  kind: '咨询' | '投诉';
  title: string;
  text: string;
  date: string;
  /** Names of the pictures, joined by commas. */
  files: string;
  answer: string;
  /** The author's rating of the answer; it closes the question. */
  rating?: { stars: number; text: string };
}

declare module './' {
  interface World {
    questions: Question[];
  }
}

export function askMaker(
  world: World,
  by: string,
  question: Pick<Question, 'kind' | 'title' | 'text'> & Partial<Question>,
): Question {
  const newQuestion = {
    id: world.nextId(),
    by,
    date: timeIn(world),
    files: '',
    answer: '',
    ...question,
  };
  world.questions.unshift(newQuestion);
  return newQuestion;
}

export const questionsOf = (world: World, { account }: Account) =>
  world.questions.filter(({ by }) => by === account);

export const questionOf = (world: World, account: Account, id: unknown) =>
  questionsOf(world, account).find(question => `${question.id}` === `${id}`) ??
  refuse('该咨询不存在');

export function closeQuestion(world: World, question: Question, { score, feel }: Fields) {
  if (question.rating) refuse('该问题已关闭');
  question.rating = { stars: Number(score), text: feel };
  markDone(world, 'informationReply', question.id);
}

/** The first dealer has an answered question, an open one and a closed one. */
addToWorld('questions', world => {
  world.questions = [];
  const [order] = purchasesOf(world, 501);
  const ask = (days: number, question: Parameters<typeof askMaker>[2]) =>
    askMaker(world, 'demo', { date: timeIn(world, -24 * days), ...question });
  ask(30, {
    kind: '咨询',
    title: '样机补贴什么时候到账',
    text: '三月提报的样机补贴还未到账，请协助查询。',
    answer: '补贴已于本月10日发放至贵司账户，请查收。',
    rating: { stars: 4, text: '回复及时' },
  });
  const answeredQuestion = ask(5, {
    kind: '咨询',
    title: `订单${order?.code}少发配件`,
    text: '收到的冰箱缺少制冰盒，如何补发？',
    files: '外箱.jpg,配件&清单.jpg',
    answer: '配件已安排补发，预计3日内送达。',
  });
  sendNotice(world, 'demo', {
    group: '101004',
    targetUrl: 'informationReply',
    sourceId: `${answeredQuestion.id}`,
    title: '咨询已回复',
    content: `您的咨询“${answeredQuestion.title}”已回复。`,
    date: timeIn(world, -100),
  });
  ask(1, { kind: '投诉', title: '送货司机态度差', text: '司机拒绝搬运到仓库内，请核实处理。' });
  return world.questions;
});
