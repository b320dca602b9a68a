import { MainApiClient as api, ask } from '../../../api';
import { moduleCounts } from '../../../business/panels/pending';
import { sellsToDealers } from '../../../business/roles';
import { sum } from '../../../ComponentLibrary';
import { type AccountRecord, session } from '../../../core/store';

export type Unread = Partial<Record<'announcements' | 'todos' | 'notices', number>>;

interface Group<Item> {
  item?: Item;
}
interface Counted {
  unreadNum?: string | number;
}

const countOf = (items: Counted[]) => sum(items, ({ unreadNum }) => unreadNum);

/** Numbers of unread messages. Kinds that the answer lacks are missing. */
export async function loadUnread(): Promise<Unread> {
  const answer: { GG?: Group<Counted>; MSG?: Group<Counted[]>; TASK?: Group<Counted[]> } =
    await ask(api.priceMessage_getUnTreatNumnd_GET);
  const { GG, MSG, TASK } = answer;
  return {
    ...(GG?.item && { announcements: countOf([GG.item]) }),
    ...(MSG?.item && { notices: countOf(MSG.item) }),
    ...(TASK?.item && { todos: countOf(TASK.item) }),
  };
}

/** Codes of the modules whose counts this account needs, depending on its systems. */
export function modulesOf(account: Partial<AccountRecord>): string {
  if (!account.loginSystem?.includes('14168810879')) return '';
  return sellsToDealers(account) ? 'cgrk,ddsh,xsck' : 'cgrk,xsck';
}

const openNotices = {
  method: 'queryNoticeBills',
  params: {
    pageno: 1,
    pagesize: 5,
    claimstatus: '0',
    tradetimeS: '',
    tradetimeE: '',
    ruvi_flowstatus: '',
  },
};

/** Numbers of the dealer's open tasks. The page loads them, but doesn't show them. */
export async function loadTaskCounts() {
  const modules = modulesOf(session().account ?? {});
  const [prices, counts, { waitCheckNum }] = await Promise.all([
    ask(api.priceMessage_getPriceMessageNumnd_POST),
    modules ? moduleCounts(modules) : {},
    ask(api.order_waitCheckNumnd_GET),
  ]);
  const notices = await ask(api.finance_commonApind_POST, openNotices, {
    pick: ({ data }) => data?.count,
  });
  return { ...counts, prices, zcdd: waitCheckNum, notices };
}
