import { type Context, main, page } from '../kit';
import {
  categories,
  closeProblem,
  problemOf,
  problemStatuses,
  raiseProblem,
  rateProblem,
  remindMaker,
  replyToProblem,
} from '../world/problems';

const stars = ['非常不满意', '不满意', '一般般', '满意', '非常满意'];

type Problem = ReturnType<typeof problemOf>;

const nameOf = (code: number) => categories.find(category => category.code === code)?.name;

const row = ({ status, rating, ...problem }: Problem) => ({
  id: problem.id,
  code: problem.code,
  createdDateStr: problem.created,
  content: problem.content,
  attachs: problem.attachs,
  custProblemCategorName: nameOf(problem.category),
  currentDealName: status === 'PROCESSING' ? '客服小澜' : '',
  qvzStatus: status,
  qvzStatusName: problemStatuses[status],
  replyText: problem.unreadReplies,
  // Answered problems can be closed; dealers who disagree with the result can appeal.
  closeBtnFlag: status === 'WAITREPLY' ? 1 : 0,
  ssButtonFlag: status === 'CLOSED' || status === 'WAITREPLY' ? 1 : 0,
  evaluateStar: rating?.stars,
  evaluateStarStr: rating && stars[rating.stars - 1],
  evaluateContent: rating?.text,
});

const problemIn = ({ world, account, fields }: Context) => problemOf(world, account, fields.id);

export const problemFamily = main({
  'GET /custProblem/selectCategory.nd': ({ fields }) => ({
    data: categories.filter(({ parent }) => parent === Number(fields.parentId ?? 0)),
  }),
  'GET /custProblem/paramsOfQuery.nd': () => ({
    data: [{ params: Object.entries(problemStatuses).map(([code, name]) => ({ code, name })) }],
  }),
  'POST /custProblem/createProblem.nd': ({ fields, account, world }) => ({
    data: raiseProblem(world, account.account, fields).id,
  }),
  'POST /custProblem/list.nd': ({ world, account, fields }) => {
    const { custProblemCategoryId: kind, qvzStatus, content = '', orderBy } = fields;
    const lastReply = ({ messages: [last], created }: Problem) => last?.createdDateStr ?? created;
    const sortDate = orderBy === 'replyDate desc' ? lastReply : ({ created }: Problem) => created;
    const problems = world.problems
      .filter(({ by, status }) => by === account.account && (!qvzStatus || status === qvzStatus))
      .filter(({ category }) =>
        categories.some(
          ({ code, parent }) => code === category && (!kind || `${parent}` === `${kind}`),
        ),
      )
      .filter(problem => `${problem.content} ${problem.code}`.includes(content))
      .sort((a, b) => sortDate(b).localeCompare(sortDate(a)));
    const { list, totalRows } = page(problems, fields);
    return { data: { content: list.map(row), totalRows } };
  },
  'GET /custProblem/problemDetail.nd': context => {
    const problem = problemIn(context);
    problem.unreadReplies = 0;
    // The real back end may leave out the id.
    return { data: { ...row(problem), id: undefined, custProblemDetail: problem.messages } };
  },
  'POST /custProblem/custCb.nd': context => remindMaker(context.world, problemIn(context)),
  'POST /custProblem/custReply.nd': context =>
    replyToProblem(context.world, problemIn(context), context.fields),
  'POST /custProblem/custSs.nd': context =>
    replyToProblem(context.world, problemIn(context), context.fields),
  'POST /custProblem/unresolve.nd': context =>
    replyToProblem(context.world, problemIn(context), { content: '问题未解决' }),
  'POST /custProblem/custClose.nd': context => closeProblem(context.world, problemIn(context)),
  'POST /custProblem/custEvaluate.nd': context =>
    rateProblem(problemIn(context), context.fields.evaluateStar, context.fields.evaluateContent),
});
