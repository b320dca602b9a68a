import { timeIn } from '../dates';
import { type Fields, refuse } from '../kit';
import { addToWorld, type World } from './';
import { type Account, accountNamed } from './accounts';
import { markDone, sendNotice } from './messages';

export const categories = [
  { code: 721, name: '价格问题', parent: 0 },
  { code: 754, name: '价格投诉', parent: 721 },
  { code: 755, name: '政策未兑现', parent: 721 },
  { code: 722, name: '物流问题', parent: 0 },
  { code: 760, name: '配送延误', parent: 722 },
  { code: 761, name: '货物破损', parent: 722 },
  { code: 762, name: '少件错件', parent: 722 },
  { code: 723, name: '系统问题', parent: 0 },
  { code: 770, name: '页面打不开', parent: 723 },
  { code: 771, name: '数据不正确', parent: 723 },
];

export const problemStatuses = {
  PROCESSING: '处理中',
  WAITREPLY: '待回复',
  EVALUATE: '待评价',
  CLOSED: '已关闭',
};

interface ProblemMessage {
  creator: string;
  createdDateStr: string;
  opeContent: string;
  attachs: string;
}

/** A problem that a dealer has reported to the maker, with all messages about it, the newest first. */
interface Problem {
  id: number;
  /** The account that reported it. */
  by: string;
  code: string;
  category: number;
  content: string;
  attachs: string;
  created: string;
  status: keyof typeof problemStatuses;
  messages: ProblemMessage[];
  /** The number of replies that the dealer has not read. */
  unreadReplies: number;
  rating?: { stars: number; text: string };
}

declare module './' {
  interface World {
    problems: Problem[];
  }
}

const service = '客服小澜';

/** Finds a problem of the account by its id. */
export const problemOf = (world: World, { account }: Account, id: unknown) =>
  world.problems.find(problem => `${problem.id}` === `${id}` && problem.by === account) ??
  refuse('问题不存在');

export function raiseProblem(world: World, by: string, fields: Fields): Problem {
  const category = Number(fields.custProblemCategoryId);
  if (!category) refuse('请选择问题类型');
  const id = world.nextId();
  const problem: Problem = {
    id,
    by,
    code: `WT${id}`,
    category,
    created: timeIn(world),
    content: fields.content ?? '',
    attachs: fields.attachs ?? '',
    status: 'PROCESSING',
    messages: [],
    unreadReplies: 0,
  };
  world.problems.unshift(problem);
  return problem;
}

function addMessage(
  world: World,
  problem: Problem,
  creator: string,
  opeContent: string,
  attachs = '',
) {
  problem.messages.unshift({ creator, opeContent, attachs, createdDateStr: timeIn(world) });
}

/** Reminds the maker of a problem. The maker answers at once, and the dealer gets a notice. */
export function remindMaker(world: World, problem: Problem) {
  if (problem.status !== 'PROCESSING') refuse('该问题已有回复');
  addMessage(world, problem, service, '您好，您反馈的问题已核实，请查看处理结果。');
  problem.status = 'WAITREPLY';
  problem.unreadReplies += 1;
  const { id, code, status: qvzStatus } = problem;
  sendNotice(world, problem.by, {
    group: '101004',
    targetUrl: 'questionReply',
    sourceId: `${id}`,
    title: '问题有新回复',
    content: `您反馈的问题${code}有新回复，请查看。`,
    sourceUrl: JSON.stringify({ id, code, qvzStatus }),
  });
}

/** Adds a message of the dealer: a reply, an appeal, or the statement that the problem isn't solved. */
export function replyToProblem(
  world: World,
  problem: Problem,
  { content = '', attachs = '' }: Fields,
) {
  const { userName } = accountNamed(world, problem.by);
  addMessage(world, problem, userName, content, attachs);
  problem.status = 'PROCESSING';
  markDone(world, 'questionReply', problem.id);
}

export function closeProblem(world: World, problem: Problem) {
  if (problem.status === 'EVALUATE' || problem.status === 'CLOSED') refuse('该问题已关闭');
  problem.status = 'EVALUATE';
  markDone(world, 'questionReply', problem.id);
}

export function rateProblem(problem: Problem, stars: number, text: string) {
  if (problem.status !== 'EVALUATE') refuse('该问题暂不能评价');
  problem.rating = { stars, text };
  problem.status = 'CLOSED';
}

/** One problem in each status. */
addToWorld('problems', world => {
  world.problems = [];
  const raise = (days: number, custProblemCategoryId: number, content: string) => {
    world.ahead = -24 * days;
    return raiseProblem(world, 'demo', { custProblemCategoryId, content });
  };
  const ratedProblem = raise(20, 760, '周一下的订单，周五仍未送达，用户一直在催。');
  remindMaker(world, ratedProblem);
  closeProblem(world, ratedProblem);
  rateProblem(ratedProblem, 4, '处理得很快');
  const solvedProblem = raise(12, 771, '销售报表里上月的台数和系统单据对不上。');
  remindMaker(world, solvedProblem);
  closeProblem(world, solvedProblem);
  remindMaker(world, raise(4, 754, '同型号在别处的零售价低于我的提货价，请核实。'));
  raise(1, 761, '到货的冰箱外包装破损，侧板有凹痕，照片已留存。');
  world.ahead = 0;
  return world.problems;
});
