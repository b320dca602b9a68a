import { daysAgo, stamp, timeIn } from '../dates';
import { image, text } from '../picture';
import type { World } from './';
import type { Account } from './accounts';
import { dictionary } from './dictionaries';

export interface Message {
  id: number;
  /** The receiver: a dealer's id, or the name of an account. */
  to: number | string;
  /** The group's code in its dictionary. */
  group: string;
  title2: string;
  type2: string;
  title: string;
  content: string;
  /** A notice was read, or a to-do is done. */
  done: boolean;
  date: string;
  /** The deadline. */
  until?: string;
  orgName: string;
  /** `targetUrl` is the kind of message, which decides which page it opens; `sourceId` is the id of its subject. */
  targetUrl: string;
  sourceId: string;
  sourceUrl: string;
  orderCode: string;
}

type MessageText = Pick<Message, 'title' | 'content'> & Partial<Message> & { group: string };

/** Notices of this group are also grouped by title. */
const terminalManagement = '101007';

const createMessage = (world: World, to: Message['to'], text: MessageText): Message => ({
  id: world.nextId(),
  to,
  title2: text.group === terminalManagement ? text.title : '',
  type2: '',
  done: false,
  date: timeIn(world),
  orgName: '澜岳冰箱销售公司',
  targetUrl: 'none',
  sourceId: '',
  sourceUrl: '',
  orderCode: '',
  ...text,
});

/** Sends a notice. With a date in the future, it appears on that date. */
export const sendNotice = (world: World, to: Message['to'], text: MessageText) =>
  world.messages.notices.unshift(createMessage(world, to, text));

export const addTodo = (world: World, to: Message['to'], text: MessageText) =>
  world.messages.todos.unshift(createMessage(world, to, text));

/** Marks all to-dos and notices about a subject as done. */
export function markDone(world: World, targetUrl: string, sourceId: string | number) {
  for (const message of [...world.messages.todos, ...world.messages.notices])
    if (message.targetUrl === targetUrl && message.sourceId === `${sourceId}`) message.done = true;
}

/** Removes the future notices about a subject, for example of a cancelled order. */
export function cancelNotices(world: World, sourceId: string | number) {
  const { messages } = world;
  const now = timeIn(world);
  messages.notices = messages.notices.filter(
    notice => notice.sourceId !== `${sourceId}` || notice.date <= now,
  );
}

/** The messages of an account and of its dealer, the newest first. */
export function messagesOf(world: World, { account, customerId }: Account) {
  const now = timeIn(world);
  const ownMessages = (messages: Message[]) =>
    messages
      .filter(
        ({ to, date, until = now }) =>
          (to === customerId || to === account) && date <= now && until >= now,
      )
      .sort((a, b) => b.date.localeCompare(a.date));
  const { notices, todos, announcements } = world.messages;
  return { notices: ownMessages(notices), todos: ownMessages(todos), announcements };
}

type Seed = [group: number, title: string, content: string, more?: Partial<Message>];

/** Notices from the maker that nothing in this world triggers. */
const notices: Seed[] = [
  [101003, '提货价调整', '冰箱部分型号提货价自下周一起调整，请留意。'],
  [101002, '物流到仓提醒', '一批货物预计明日到达崂山仓，请安排收货。'],
  [101007, '门店巡检结果', '门店巡检已完成，有1项待整改。', { title2: '门店巡检', type2: '3' }],
  [101003, '政策到期提醒', '开门红提货政策将于本月底到期，剩余数量有限。'],
];

export function seedNotices(world: World) {
  const text = ([group, title, content, overrides]: Seed, index: number) => ({
    group: `${group}`,
    title,
    content,
    date: timeIn(world, -1 - 24 * index),
    ...overrides,
  });
  for (const { id } of world.customers) {
    notices.forEach((seed, index) => {
      sendNotice(world, id, text(seed, index));
    });
  }
}

const announcements = [
  ['关于冰箱新品上市的通知', '全新法式多门系列即日起开放提货，首批政策详见附件。'],
  ['春节期间物流安排', '除夕至初三暂停发货，初四恢复正常。请提前备货。'],
  ['经销商门户升级说明', '本次升级优化了购物车与下单体验。'],
  ['关于规范终端陈列的要求', '请各门店对照陈列标准自查。'],
] as const;

const pictureTag = (name: string, background: string) =>
  `<p><img src="${image(600, 360, background, text(name, 48, '#fff'))}"></p>`;

/** Further content: the first announcement has pictures and a link. */
const pictures = [
  `${pictureTag('新品主图', '#00AAA6')}${pictureTag('政策附件', '#3A8EE6')}<p><a href="/kdvapi/portal">查看详情</a></p>`,
];

export const seedAnnouncements = () =>
  announcements.map(([title, text], index) => ({
    id: 43001 + index,
    title,
    content: `<p>${text}</p>${pictures[index] ?? ''}`,
    date: stamp(daysAgo(index + 1)),
    orgName: '澜岳冰箱销售公司',
    done: index === 3,
    isPop: 0,
    later: false,
  }));

export const groupName = (pid: number, group: string) =>
  dictionary(pid).find(({ code }) => `${code}` === group)?.name ?? '其他';
