import { isWithin } from '../dates';
import { bare, type Context, main, mainOpen } from '../kit';
import { webPage } from '../webPage';
import { answerSurvey, surveysOf } from '../world/surveys';

/** Converts "20260301" to "2026-03-01". */
const dayOf = (date = '') => date.replace(/^(\d{4})(\d\d)/, '$1-$2-');

const matchingSurveys = ({ world, account, fields }: Context, isAnswered: boolean) =>
  surveysOf(world, account.account, isAnswered).filter(
    ({ title, created }) =>
      title.includes(fields.title ?? '') &&
      isWithin(created, dayOf(fields.startDate), dayOf(fields.endDate)),
  );

export const surveyFamily = [
  ...main({
    'POST /baseSurveyQuestion/getToBeAnsweredQuestion.nd': context =>
      bare(
        matchingSurveys(context, false).map(({ id, title, anonymous, by, created }) => ({
          id,
          title,
          isAnonymous: anonymous ? '1' : '0',
          submitDept: by,
          createdDate: created.slice(0, 10),
          answerCount: 0,
          shouldAnswerCount: 1,
        })),
      ),
    'POST /baseSurveyQuestion/getAnsweredQuestionList.nd': context =>
      bare(
        matchingSurveys(context, true).map(({ id, title, anonymous, by, answers }) => {
          const answer = answers.find(({ account }) => account === context.account.account);
          return {
            relationId: id,
            title,
            isAnonymous: anonymous ? '1' : '0',
            submitDept: by,
            answerAccount: answer?.account,
            answerAccountType: '经销商账号',
            useTime: `${answer?.minutes}分钟`,
            source: 'APP',
            submitQuestionDate: answer?.at,
          };
        }),
      ),
  }),
  ...mainOpen({
    'GET /questionnaire/{id}': ({ world, fields }) => {
      const { id, account, sent } = fields;
      if (sent) answerSurvey(world, id, account);
      const title = world.surveys.find(survey => `${survey.id}` === `${id}`)?.title;
      const isOpen = surveysOf(world, account, false).some(survey => `${survey.id}` === `${id}`);
      const content =
        isOpen && account
          ? `<a href="?account=${encodeURIComponent(account)}&sent=1">提交答卷</a>`
          : '<p>感谢您的作答！</p>';
      return webPage('调研问卷', `<h2>${title}</h2>${content}`);
    },
  }),
];
