import { type Fields, main, page, refuse } from '../kit';
import { groupName, type seedMessages } from '../world/messages';

type Box = ReturnType<typeof seedMessages>;
type Message = Box['notices'][number];

const NOTICES = 101000;
const TODOS = 102000;

const waiting = (messages: Message[]) => messages.filter(({ done }) => !done);

/** The messages that a list asks for: of one group or all, done or not, holding a text. */
const asked = (messages: Message[], fields: Fields) =>
  messages.filter(
    ({ group, done, title, content }) =>
      (!(fields.type ?? fields.typeValue) || group === `${fields.type ?? fields.typeValue}`) &&
      (!/^[01]$/.test(`${fields.status}`) || done === (`${fields.status}` === '1')) &&
      `${title}${content}`.includes(
        fields.content || fields.searchKeyWords || fields.noticeText || '',
      ),
  );

/** The newest message of each group, and how many wait there. */
function groups(pid: number, messages: Message[], fields: Fields) {
  const shown = asked(messages, fields);
  return [...new Set(shown.map(({ group }) => group))].map(code => {
    const all = shown.filter(({ group }) => group === code);
    return {
      code,
      name: groupName(pid, code),
      newest: all[0] as Message,
      amount: waiting(all).length,
    };
  });
}

const row = (pid: number, message: Message) => ({
  ...message,
  status: message.done ? '1' : '0',
  taskStatus: message.done ? '1' : '0',
  groupId: message.group,
  groupName: groupName(pid, message.group),
  createdDate: message.date,
  createDateStr: message.date,
  title2: message.group === '101007' ? '门店巡检' : '',
  type2: message.group === '101007' ? '3' : '',
  sourceUrl: '',
  orderCode: '',
});

export const messageFamily = main({
  'GET /priceMessage/getUnTreatNum.nd': ({ world: { messages } }) => {
    const counts = (pid: number, rows: Message[]) =>
      groups(pid, rows, {}).map(({ code, amount }) => ({ code, unreadNum: amount }));
    return {
      questionNum: 1,
      noticeNum: waiting(messages.announcements).length,
      taskNum: waiting(messages.todos).length,
      msgNum: waiting(messages.notices).length,
      GG: { item: { unreadNum: waiting(messages.announcements).length } },
      MSG: { item: counts(NOTICES, messages.notices) },
      TASK: { item: counts(TODOS, messages.todos) },
    };
  },
  'POST /priceMessage/getPriceMessageNum.nd': ({ world }) => waiting(world.messages.notices).length,
  'GET /msg/indexMsg.nd': ({ world }) => ({ list: world.messages.announcements }),
  'GET /msg/msgNum.nd': ({ world }) => ({ data: waiting(world.messages.notices).length }),

  'POST /priceMessage/list.nd': ({ world, fields }) => {
    const { list, totalPage } = page(asked(world.messages.notices, fields), fields);
    return { totalPages: totalPage, priceMessageList: list.map(message => row(NOTICES, message)) };
  },
  'POST /priceMessage/notice/page.nd': ({ world, fields }) => ({
    content: groups(NOTICES, world.messages.notices, fields).map(
      ({ code, name, newest, amount }) => ({
        noticeType: code,
        typeName: name,
        iconUrl: '',
        noticeAmount: amount,
        noticeDTO: { createdDate: newest.date, content: newest.content },
      }),
    ),
  }),
  'POST /priceMessage/read.nd': ({ world, fields }) => {
    const read = world.messages.notices.find(({ id }) => `${id}` === `${fields.priceMessageId}`);
    if (read) read.done = true;
    return {};
  },
  'POST /priceMessage/batchRead.nd': ({ world, fields }) => {
    const types = `${fields.type ?? ''}`.split(',');
    for (const message of world.messages.notices)
      if (fields.priceMessageIds?.includes(message.id) || types.includes(message.group))
        message.done = true;
    return {};
  },
  'GET /priceMessage/titleList.nd': () => ({
    data: [
      { name: '门店巡检', type: '3', pic: '', unreadQty: '1' },
      { name: '陈列达标', type: '4', pic: '', unreadQty: '0' },
    ],
  }),
  'GET /priceMessage/queryTitleId.nd': () => ({ list: [] }),

  'POST /priceMessage/delegateList.nd': ({ world, fields }) => {
    const { list, totalPage } = page(asked(world.messages.todos, fields), fields);
    return { totalPages: totalPage, priceDelegateMessageList: list.map(todo => row(TODOS, todo)) };
  },
  'POST /priceMessage/backlog/pageNew.nd': ({ world, fields }) => ({
    content: groups(TODOS, world.messages.todos, fields).map(({ code, name, newest, amount }) => ({
      backlogType: code,
      typeName: name,
      iconUrl: '',
      backlogAmount: amount,
      backlogDto: { createDateStr: newest.date, content: newest.content },
    })),
  }),

  'GET /menu/notice.nd': ({ world, fields }) => ({
    list: world.messages.announcements
      .filter(({ done, later }) => !fields.deleteType || !(done || later))
      .map(({ id, title, content, date, isPop }) => ({
        id,
        title,
        createdDate: date,
        createdate: date,
        isPop,
        plate: '',
        popupWindowContent: content,
      })),
  }),
  'GET /billboard/loginMessageDetail.htm': ({ world, fields }) => {
    const read = world.messages.announcements.find(({ id }) => `${id}` === `${fields.id}`);
    if (!read) return refuse('公告不存在');
    read.done = true;
    return { data: read };
  },
  'GET /billboard/saveViewWait.nd': ({ world, fields }) => {
    const put = world.messages.announcements.find(({ id }) => `${id}` === `${fields.id}`);
    if (put) put.later = true;
    return {};
  },
  'GET /billboard/loginMessagenoticeListforplate.htm': ({ world, fields }) => {
    const { list, totalPage, totalRows } = page(
      asked(world.messages.announcements, fields),
      fields,
    );
    return {
      totalPages: totalPage,
      datasCount: totalRows,
      list: list.map(({ id, title, orgName, date }) => ({
        id,
        title,
        organizationName: orgName,
        classifyName: '公告',
        createDate: date,
      })),
    };
  },
  'GET /billboard/messageDetail.nd': ({ world, fields }) => {
    const all = world.messages.announcements;
    const at = all.findIndex(({ id }) => `${id}` === `${fields.id}`);
    const read = all[at];
    if (!read) return refuse('公告不存在');
    read.done = true;
    return {
      billboardMessage: {
        ...read,
        billBoardName: '公告',
        organizationName: read.orgName,
        publishDate: read.date,
      },
      lastBillboardMessage: all[at - 1],
      nextBillboardMessage: all[at + 1],
      status: '1',
    };
  },
});
