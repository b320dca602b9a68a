import { timeIn } from '../dates';
import { addToWorld, type World } from './';
import type { Account } from './accounts';
import { groupName, messagesOf, sendNotice } from './messages';
import { policyOf } from './settlements';
import { agedStock } from './sharing';
import { reservationsOf } from './stock';

declare module './' {
  interface World {
    /** The accounts that have switched off new notices. */
    silent: Set<string>;
    /** Text messages from dealers to possible customers. */
    texts: { to: string; text: string }[];
  }
}

const notice = (group: number, targetUrl: string, title: string, content: string) => ({
  group: `${group}`,
  targetUrl,
  title,
  content,
});

/** A notice about a possible customer. In `orderCode`, "user@…" is the dealer's own customer, others are leads. */
const leadNotice = (orderCode: string, type2: string, title: string, content: string) => ({
  ...notice(101007, 'followUpInform', title, content),
  orderCode,
  type2,
  title2: title,
});

/** The maker's leads, which only exist in these notices. */
const makerLeads = [
  leadNotice('dmp@778', '1', '意向用户', '赵女士在商城浏览了法式多门冰箱，请及时跟进。'),
  leadNotice('crm@779', '2', '服务意向用户', '孙先生报修时咨询换新，请及时跟进。'),
];

/** Notices about a dealer's contracts and stock. */
function noticesAbout(world: World, dealer: number) {
  const { policyName } = policyOf(world, 201, timeIn(world).slice(0, 7));
  const isLate = agedStock(world, dealer).some(({ overduedays }) => overduedays);
  const isReserved = reservationsOf(world, dealer).length > 0;
  return [
    notice(101003, 'policyContract', '政策合同待确认', `${policyName}合同已生成，请确认。`),
    isLate && notice(101002, 'overageWarning', '库龄预警', '您有库存已超期，请尽快销售。'),
    isReserved &&
      notice(101001, 'openReservation', '未结预留提醒', '您有库存已被单据预留，尚未出库。'),
  ].filter(text => !!text);
}

/** The number of an account's unread leads, and the group of the newest. */
export function waitingLeads(world: World, account: Account) {
  const leads = messagesOf(world, account).notices.filter(
    ({ targetUrl, type2, done }) => targetUrl === 'followUpInform' && type2 === '2' && !done,
  );
  const [newest] = leads;
  return {
    code: 0,
    total: leads.length,
    oneId: newest?.group,
    twoName: newest?.title2,
    oneName: newest && groupName(101000, newest.group),
  };
}

addToWorld('texts', () => []);
addToWorld('silent', world => {
  for (const { id } of world.customers) {
    const user = world.potentialUsers.find(({ custInfoId }) => custInfoId === id);
    const dealerLeads = user
      ? [leadNotice(`user@${user.id}`, '1', '意向用户', `${user.userName}询问了以旧换新。`)]
      : [];
    [...dealerLeads, ...makerLeads, ...noticesAbout(world, id)].forEach((text, index) => {
      sendNotice(world, id, { ...text, date: timeIn(world, -30 - 9 * index) });
    });
  }
  return new Set<string>();
});
