import { type Fields, main, page, refuse } from '../kit';
import { image, text } from '../picture';
import { groupName, type Message, messagesOf } from '../world/messages';
import { surveysOf } from '../world/surveys';

const NOTICES = 101000;
const TODOS = 102000;

type Text = Pick<Message, 'done' | 'title' | 'content'> & Partial<Message>;

const unread = <T extends Text>(messages: T[]) => messages.filter(({ done }) => !done);

/** The messages that match a list's filters: group, status and text. */
const matchingMessages = <T extends Text>(messages: T[], fields: Fields) =>
  messages.filter(
    ({ group, title2, done, title, content }) =>
      (!(fields.type ?? fields.typeValue) || group === `${fields.type ?? fields.typeValue}`) &&
      (!fields.title || title2 === fields.title) &&
      (!/^[01]$/.test(`${fields.status}`) || done === (`${fields.status}` === '1')) &&
      `${title}${content}`.includes(
        fields.content || fields.searchKeyWords || fields.noticeText || '',
      ),
  );

const colours = ['#3A8EE6', '#00AAA6', '#F2A03D', '#7A6FF0'];

/** A group's picture: the first letters of its name on a coloured background. */
const icon = (name: string, code: string) =>
  image(112, 112, colours[Number(code) % colours.length] ?? '', text(name.slice(0, 2), 36, '#fff'));

/** The newest message of each group, and the number of unread ones. */
function groups(pid: number, messages: Message[], fields: Fields) {
  const matches = matchingMessages(messages, fields);
  return [...new Set(matches.map(({ group }) => group))].map(code => {
    const groupMessages = matches.filter(({ group }) => group === code);
    return {
      code,
      name: groupName(pid, code),
      iconUrl: icon(groupName(pid, code), code),
      newest: groupMessages[0] as Message,
      amount: unread(groupMessages).length,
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
});

export const messageFamily = main({
  'GET /priceMessage/getUnTreatNum.nd': ({ world, account }) => {
    const messages = messagesOf(world, account);
    const unreadCounts = (pid: number, rows: Message[]) =>
      groups(pid, rows, {}).map(({ code, amount }) => ({ code, unreadNum: amount }));
    return {
      questionNum: surveysOf(world, account.account, false).length,
      noticeNum: unread(messages.announcements).length,
      taskNum: unread(messages.todos).length,
      msgNum: unread(messages.notices).length,
      GG: { item: { unreadNum: unread(messages.announcements).length } },
      MSG: { item: unreadCounts(NOTICES, messages.notices) },
      TASK: { item: unreadCounts(TODOS, messages.todos) },
    };
  },
  'POST /priceMessage/getPriceMessageNum.nd': ({ world, account }) =>
    unread(messagesOf(world, account).notices).length,
  'GET /msg/indexMsg.nd': ({ world }) => ({ list: world.messages.announcements }),
  'GET /msg/msgNum.nd': ({ world, account }) => ({
    data: unread(messagesOf(world, account).notices).length,
  }),

  'POST /priceMessage/list.nd': ({ world, account, fields }) => {
    const { list, totalPage } = page(
      matchingMessages(messagesOf(world, account).notices, fields),
      fields,
    );
    return { totalPages: totalPage, priceMessageList: list.map(message => row(NOTICES, message)) };
  },
  'POST /priceMessage/notice/page.nd': ({ world, account, fields }) => ({
    content: groups(NOTICES, messagesOf(world, account).notices, fields).map(
      ({ code, name, iconUrl, newest, amount }) => ({
        noticeType: code,
        typeName: name,
        iconUrl,
        noticeAmount: amount,
        noticeDTO: { createdDate: newest.date, content: newest.content },
      }),
    ),
  }),
  'POST /priceMessage/read.nd': ({ world, account, fields }) => {
    const notice = messagesOf(world, account).notices.find(
      ({ id }) => `${id}` === `${fields.priceMessageId}`,
    );
    if (notice) notice.done = true;
    return {};
  },
  'POST /priceMessage/batchRead.nd': ({ world, account, fields }) => {
    const types = `${fields.type ?? ''}`.split(',');
    for (const message of messagesOf(world, account).notices)
      if (fields.priceMessageIds?.includes(message.id) || types.includes(message.group))
        message.done = true;
    return {};
  },
  'GET /priceMessage/titleList.nd': ({ world, account, fields }) => {
    const notices = messagesOf(world, account).notices.filter(
      ({ group, title2 }) => title2 && (!fields.groupId || group === `${fields.groupId}`),
    );
    const data = [...new Map(notices.map(({ title2, type2 }) => [title2, type2]))];
    return {
      data: data.map(([name, type]) => ({
        name,
        type,
        pic: icon(name, type),
        unreadQty: `${unread(notices).filter(({ title2 }) => title2 === name).length}`,
      })),
    };
  },
  'GET /priceMessage/queryTitleId.nd': () => ({ list: [] }),

  'POST /priceMessage/delegateList.nd': ({ world, account, fields }) => {
    const { list, totalPage } = page(
      matchingMessages(messagesOf(world, account).todos, fields),
      fields,
    );
    return { totalPages: totalPage, priceDelegateMessageList: list.map(todo => row(TODOS, todo)) };
  },
  'POST /priceMessage/backlog/pageNew.nd': ({ world, account, fields }) => ({
    content: groups(TODOS, messagesOf(world, account).todos, fields).map(
      ({ code, name, iconUrl, newest, amount }) => ({
        backlogType: code,
        typeName: name,
        iconUrl,
        backlogAmount: amount,
        backlogDto: { createDateStr: newest.date, content: newest.content },
      }),
    ),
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
    const announcement = world.messages.announcements.find(({ id }) => `${id}` === `${fields.id}`);
    if (!announcement) return refuse('公告不存在');
    announcement.done = true;
    return announcement.content;
  },
  'GET /billboard/saveViewWait.nd': ({ world, fields }) => {
    const announcement = world.messages.announcements.find(({ id }) => `${id}` === `${fields.id}`);
    if (announcement) announcement.later = true;
    return {};
  },
  'GET /billboard/loginMessagenoticeListforplate.htm': ({ world, fields }) => {
    const { list, totalPage, totalRows } = page(
      matchingMessages(world.messages.announcements, fields),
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
  'GET /billboard/loginMessageList.nd': ({ world, fields }) => {
    const { list, totalPage } = page(world.messages.announcements, fields);
    return {
      pageSize: totalPage,
      messageList: list.map(({ id, title, orgName, date }) => ({
        id,
        title,
        billBoardName: '公告',
        organizationName: orgName,
        publishDate: date,
      })),
    };
  },
  'GET /billboard/messageDetail.nd': ({ world, fields }) => {
    const announcements = world.messages.announcements;
    const index = announcements.findIndex(({ id }) => `${id}` === `${fields.id}`);
    const announcement = announcements[index];
    if (!announcement) return refuse('公告不存在');
    announcement.done = true;
    return {
      billboardMessage: {
        ...announcement,
        billBoardName: '公告',
        organizationName: announcement.orgName,
        publishDate: announcement.date,
      },
      lastBillboardMessage: announcements[index - 1],
      nextBillboardMessage: announcements[index + 1],
      status: '1',
    };
  },
});
