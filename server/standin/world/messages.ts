import { daysAgo, stamp, time } from '../dates';
import { image, text } from '../picture';
import type { World } from './';
import type { Account } from './accounts';
import { dictionary } from './dictionaries';

export interface Message {
  id: number;
  /** A dealer, by its id, or one account, by its name. */
  to: number | string;
  /** The group's code in its dictionary; a group may have groups of its own. */
  group: string;
  title2: string;
  type2: string;
  title: string;
  content: string;
  /** Read, or done. */
  done: boolean;
  date: string;
  /** The deadline. */
  until?: string;
  orgName: string;
  /** Its subject, and the page that it opens. */
  targetUrl: string;
  sourceId: string;
  sourceUrl: string;
  orderCode: string;
}

type Text = Pick<Message, 'title' | 'content'> & Partial<Message> & { group: string };

/** Its notices are grouped by title. */
const terminalManagement = '101007';

const letter = (world: World, to: Message['to'], text: Text): Message => ({
  id: world.nextId(),
  to,
  title2: text.group === terminalManagement ? text.title : '',
  type2: '',
  done: false,
  date: time(world),
  orgName: '澜岳冰箱销售公司',
  targetUrl: 'none',
  sourceId: '',
  sourceUrl: '',
  orderCode: '',
  ...text,
});

/** Sends a notice. One with a later date appears when that date has come. */
export const tell = (world: World, to: Message['to'], text: Text) =>
  world.messages.notices.unshift(letter(world, to, text));

/** Gives a dealer or an account a to-do, until it is settled. */
export const assign = (world: World, to: Message['to'], text: Text) =>
  world.messages.todos.unshift(letter(world, to, text));

/** Marks the to-dos and notices about something as done. */
export function settle(world: World, targetUrl: string, sourceId: string | number) {
  for (const message of [...world.messages.todos, ...world.messages.notices])
    if (message.targetUrl === targetUrl && message.sourceId === `${sourceId}`) message.done = true;
}

/** Removes notices with a later date about something that won't happen. */
export function recall(world: World, sourceId: string | number) {
  const { messages } = world;
  const now = time(world);
  messages.notices = messages.notices.filter(
    notice => notice.sourceId !== `${sourceId}` || notice.date <= now,
  );
}

/** An account's messages: its own and its dealer's, the newest first. */
export function boxOf(world: World, { account, customerId }: Account) {
  const now = time(world);
  const own = (messages: Message[]) =>
    messages
      .filter(
        ({ to, date, until = now }) =>
          (to === customerId || to === account) && date <= now && until >= now,
      )
      .sort((a, b) => b.date.localeCompare(a.date));
  const { notices, todos, announcements } = world.messages;
  return { notices: own(notices), todos: own(todos), announcements };
}

type Seed = [group: number, title: string, content: string, more?: Partial<Message>];

/** Notices from the maker that nothing in this world triggers. */
const notices: Seed[] = [
  [101003, '提货价调整', '冰箱部分型号提货价自下周一起调整，请留意。'],
  [101002, '物流到仓提醒', '一批货物预计明日到达崂山仓，请安排收货。'],
  [101007, '门店巡检结果', '门店巡检已完成，有1项待整改。', { title2: '门店巡检', type2: '3' }],
  [101003, '政策到期提醒', '开门红提货政策将于本月底到期，剩余数量有限。'],
];

export function seedPost(world: World) {
  const text = ([group, title, content, more]: Seed, index: number) => ({
    group: `${group}`,
    title,
    content,
    date: time(world, -1 - 24 * index),
    ...more,
  });
  for (const { id } of world.customers) {
    notices.forEach((seed, index) => {
      tell(world, id, text(seed, index));
    });
  }
}

const announcements = [
  ['关于冰箱新品上市的通知', '全新法式多门系列即日起开放提货，首批政策详见附件。'],
  ['春节期间物流安排', '除夕至初三暂停发货，初四恢复正常。请提前备货。'],
  ['经销商门户升级说明', '本次升级优化了购物车与下单体验。'],
  ['关于规范终端陈列的要求', '请各门店对照陈列标准自查。'],
] as const;

const drawn = (name: string, ground: string) =>
  `<p><img src="${image(600, 360, ground, text(name, 48, '#fff'))}"></p>`;

/** The first of them has a picture and a link. */
const pictures = [
  `${drawn('新品主图', '#00AAA6')}${drawn('政策附件', '#3A8EE6')}<p><a href="/kdvapi/portal">查看详情</a></p>`,
];

/** The maker's announcements to all dealers. */
export const seedAnnouncements = () =>
  announcements.map(([title, said], index) => ({
    id: 43001 + index,
    title,
    content: `<p>${said}</p>${pictures[index] ?? ''}`,
    date: stamp(daysAgo(index + 1)),
    orgName: '澜岳冰箱销售公司',
    done: index === 3,
    isPop: 0,
    later: false,
  }));

export const groupName = (pid: number, group: string) =>
  dictionary(pid).find(({ code }) => `${code}` === group)?.name ?? '其他';
