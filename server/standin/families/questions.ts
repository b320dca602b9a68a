import { main, mainOpen, page, refuse } from '../kit';
import { picture, svg, text } from '../picture';
import { closeQuestion, questionOf, questionsOf } from '../world/questions';

type Question = ReturnType<typeof questionOf>;

const statusOf = ({ rating, answer }: Question) =>
  rating ? '已关闭' : answer ? '已回答' : '未回答';

const commonQuestions = [
  ['如何查询返利余额', '在“我的”页面打开“余额”，即可查看各物料组的返利余额。'],
  ['订单提交后能否修改收货地址', '订单审核前可取消后重新下单，审核后请联系所属分公司。'],
  ['自提委托书如何签署', '在采购订单中勾选待自提的订单，按提示签署电子委托书。'],
  ['如何新增员工账号', '主账号可在“账号管理”中新增，并设置其岗位与权限。'],
  ['样机如何报修', '在“样机管理”中选择样机，提交报修申请。'],
  ['发票多久可以开具', ''],
].map(([title, answer], index) => ({
  id: 9100 + index,
  title,
  question: `${title}？`,
  answer,
  startTime: `2024-0${index + 1}-12 10:00:00`,
}));

export const questionFamily = [
  ...main({
    'GET /question/commonList.nd': ({ fields }) => {
      const { list, totalPage } = page(commonQuestions, fields);
      return { list, totalPages: totalPage };
    },
    'GET /question/commonDetail.nd': ({ fields }) => ({
      commonFAQModel:
        commonQuestions.find(({ id }) => `${id}` === `${fields.id}`) ?? refuse('问题不存在'),
    }),
    'GET /question/mineList.nd': ({ world, account, fields }) => {
      const { list, totalPage } = page(questionsOf(world, account), fields);
      return {
        totalPages: totalPage,
        list: list.map(question => ({
          id: question.id,
          title: question.title,
          publishDate: question.date,
          questionTypeName: question.kind,
          status: statusOf(question),
        })),
      };
    },
    'GET /question/mineDetail.nd': ({ world, account, fields }) => {
      const question = questionOf(world, account, fields.id);
      const { title, date, text: questionText, files, answer, rating } = question;
      return {
        title,
        status: statusOf(question),
        pubDate: date,
        question: questionText,
        fileName: files,
        answer,
        feel: rating?.text,
        scope: rating?.stars,
      };
    },
    'POST /question/closeQuestion.nd': ({ world, account, fields }) =>
      closeQuestion(world, questionOf(world, account, fields.id), fields),
  }),
  ...mainOpen({
    'GET /question/downFile.nd': ({ fields }) =>
      picture(svg(300, 300, '#dfe8e8', text(`${fields.pathInfo}`.slice(0, 2), 48, '#6b8080'))),
  }),
];
