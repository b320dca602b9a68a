/*
 * Builds the actions for a notice about a potential customer: open the details, write a text
 * message, or call. The part of `orderCode` before the `@` gives the `phoneType`, which decides
 * what is offered and how it is done. The phone number comes from the notice itself for a lead,
 * and otherwise from the back end for each message or call. The caller number sits in an object
 * that the creator of the actions passes in, so an entered number is there for the next prompt.
 */
import { MainApiClient as api, ask } from '../../../api';
import type { Notice, NoticePhones } from '../../../api/records/messages';
import { type Action, followMessage, prompt, ShownError } from '../../../ComponentLibrary';
import { isMobile, isOne } from '../../../core/CommonUtils';
import { session } from '../../../core/store';
import { dialler } from '../../../platform/dialler';
import { isOpenMessage, sourceOf } from '../message';
import { sendText } from './sendText';

/** Origins of potential customers. The index is the `phoneType`, on which the actions depend. */
const origins = ['', 'user', 'dmp', 'crm'];

/** "dmp@778": `phoneType` 2, and the user's id there. */
export function userOf({ orderCode = '' }: Notice) {
  const [origin = '', id] = orderCode.split('@');
  // `crm@778` gives 3, and `778` gives 0 because it has no `@`. An unknown origin has the index
  // -1, which is raised to 0.
  const phoneType = id === undefined ? 0 : Math.max(0, origins.indexOf(origin));
  return { phoneType, id: origin ? id : undefined };
}

/** Data of a lead that the maker's staff found. The phone number is part of the notice. */
const leadOf = (notice: Notice) => {
  const source = sourceOf(notice);
  return Number(source.navigate) === 1 ? source : undefined;
};

/** Loads the phone numbers for a notice, for a text message (1) or a call (2). */
const loadPhones = (
  { custId, account, orderCode }: Notice,
  purpose: 1 | 2,
  custPhone?: string,
): Promise<NoticePhones | undefined> =>
  ask(api.crmShopPotentialUser_findPhonend_POST, {
    custId,
    account,
    orderCode: `${orderCode}@${purpose}`,
    ...(custPhone && { custPhone }),
  });

function requirePhone(phone?: string): string {
  if (!phone) throw new ShownError('未获取用户手机号', 'offline');
  return phone;
}

async function writeMessage(notice: Notice, markAsRead: () => unknown) {
  // A lead needs no request. A missing number throws here, before anything is marked or sent.
  const phone = requirePhone((leadOf(notice) ?? (await loadPhones(notice, 1)))?.userPhone);
  if (isOne(userOf(notice).phoneType)) {
    // Marked without waiting for what happens in the messages app.
    markAsRead();
    return dialler.write(phone);
  }
  const text = await ask(api.delayMsgTask_userActiveSendShortMsg_userIdnd_POST, {
    userId: notice.orderCode,
  });
  if (!text) throw new ShownError('获取短信内容失败,请重新获取', 'offline');
  // Other types are sent by the back end after a preview, and the notice stays unread unless that
  // resolves with true.
  if (await sendText(notice, phone, text)) markAsRead();
}

async function call(notice: Notice, callerNumber: string) {
  const lead = leadOf(notice);
  // The caller number isn't used for a lead, which is called directly.
  if (lead) return dialler.call(requirePhone(lead.userPhone));
  const { userPhone, middlePhone } = (await loadPhones(notice, 2, callerNumber)) ?? {};
  const { phoneType } = userOf(notice);
  // The `phoneType` is the index: 1 calls `userPhone`, 2 and 3 call `middlePhone`. Type 0 gives
  // undefined, so `requirePhone` throws.
  return dialler.call(requirePhone([undefined, userPhone, middlePhone, middlePhone][phoneType]));
}

/** The number from which the dealer has called last. */
export interface CallerNumber {
  current?: string;
}

const askAndCall = (notice: Notice, callerNumber: CallerNumber) =>
  prompt('该手机号是您当前手机的主叫号码吗？', {
    value: callerNumber.current ?? session().account?.mobile,
    placeholder: '请输入主叫号码',
    keyboardType: 'phone-pad',
    check: text => (isMobile(text) ? undefined : '请输入正确的手机号'),
    accept(text) {
      // Stored before the call, so the next prompt starts with this number even if the call fails.
      callerNumber.current = text;
      return call(notice, text);
    },
  });

/** Actions for a notice about a potential customer. */
export const followUpActions = (
  markAsRead: () => unknown,
  callerNumber: CallerNumber,
): Action<Notice>[] => [
  {
    label: '查看详情',
    when: notice => isOne(userOf(notice).phoneType),
    async run(notice) {
      const lead = leadOf(notice);
      await followMessage(() =>
        lead
          ? { route: 'PeldrinAddUser', params: { mydata: lead.clueId } }
          : { route: 'UserDetail', params: { id: userOf(notice).id } },
      );
      // Not reached if the page can't be opened, so the notice then stays unread.
      markAsRead();
    },
  },
  {
    label: '发短信',
    // Customers of type 3 can be called, but not written to.
    when: notice => isOpenMessage(notice) && Number(userOf(notice).phoneType) !== 3,
    run: notice => writeMessage(notice, markAsRead),
  },
  {
    label: '打电话',
    when: isOpenMessage,
    run: notice => askAndCall(notice, callerNumber),
    main: true,
  },
];
