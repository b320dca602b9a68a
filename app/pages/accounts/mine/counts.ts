import { MainApiClient as api, ask } from '../../../api';
import { moduleCounts } from '../../../business/panels/pending';
import { sellsToDealers } from '../../../business/roles';
import { sum } from '../../../ComponentLibrary';
import { type AccountRecord, session } from '../../../core/store';

export type Unread = Partial<Record<'announcements' | 'todos' | 'notices', number>>;

interface Group<Item> {
  item?: Item;
}
interface Waiting {
  unreadNum?: string | number;
}

const countOf = (items: Waiting[]) => sum(items, ({ unreadNum }) => unreadNum);

/** What the user has not read, of those kinds that the answer tells. */
export async function unread(): Promise<Unread> {
  const answer: { GG?: Group<Waiting>; MSG?: Group<Waiting[]>; TASK?: Group<Waiting[]> } =
    await ask(api.priceMessage_getUnTreatNumnd_GET);
  const { GG, MSG, TASK } = answer;
  return {
    ...(GG?.item && { announcements: countOf([GG.item]) }),
    ...(MSG?.item && { notices: countOf(MSG.item) }),
    ...(TASK?.item && { todos: countOf(TASK.item) }),
  };
}

/** The gateway's counts that mean something to a dealer, by the systems that they work with. */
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

/** The work that waits for the dealer. The page keeps it; its entries carry no figures. */
export async function business() {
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
