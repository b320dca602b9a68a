import { MainApiClient as api, ask } from '../../../api';
import type { Notice, NoticePhones } from '../../../api/records/messages';
import { type Action, followMessage, prompt, ShownError } from '../../../ComponentLibrary';
import { isMobile, isOne } from '../../../core/CommonUtils';
import { session } from '../../../core/store';
import { dialler } from '../../../platform/dialler';
import { isOpenMessage, sourceOf } from '../message';
import { sendText } from './sendText';

/** Where a potential user comes from decides how the user can be reached. */
const origins = ['', 'user', 'dmp', 'crm'];

/** "dmp@778": the second origin, and the user's id there. */
export function userOf({ orderCode = '' }: Notice) {
  const [origin = '', id] = orderCode.split('@');
  const phoneType = id === undefined ? 0 : Math.max(0, origins.indexOf(origin));
  return { phoneType, id: origin ? id : undefined };
}

/** A lead that the maker's staff found: its number comes with the notice. */
const leadOf = (notice: Notice) => {
  const source = sourceOf(notice);
  return Number(source.navigate) === 1 ? source : undefined;
};

/** Numbers are handed out for each notice, to write (1) or to call (2). */
const askPhones = (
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

function known(phone?: string): string {
  if (!phone) throw new ShownError('未获取用户手机号', 'offline');
  return phone;
}

async function write(notice: Notice, read: () => unknown) {
  const phone = known((leadOf(notice) ?? (await askPhones(notice, 1)))?.userPhone);
  if (isOne(userOf(notice).phoneType)) {
    read();
    return dialler.write(phone);
  }
  const text = await ask(api.delayMsgTask_userActiveSendShortMsg_userIdnd_POST, {
    userId: notice.orderCode,
  });
  if (!text) throw new ShownError('获取短信内容失败,请重新获取', 'offline');
  if (await sendText(notice, phone, text)) read();
}

async function call(notice: Notice, from: string) {
  const lead = leadOf(notice);
  if (lead) return dialler.call(known(lead.userPhone));
  const { userPhone, middlePhone } = (await askPhones(notice, 2, from)) ?? {};
  const { phoneType } = userOf(notice);
  return dialler.call(known([undefined, userPhone, middlePhone, middlePhone][phoneType]));
}

/** The number that the dealer calls from, as it was given last. */
export interface Caller {
  current?: string;
}

const askAndCall = (notice: Notice, caller: Caller) =>
  prompt('该手机号是您当前手机的主叫号码吗？', {
    value: caller.current ?? session().account?.mobile,
    placeholder: '请输入主叫号码',
    keyboardType: 'phone-pad',
    check: text => (isMobile(text) ? undefined : '请输入正确的手机号'),
    accept(text) {
      caller.current = text;
      return call(notice, text);
    },
  });

/** What can be done about somebody who may buy. */
export const followUps = (read: () => unknown, caller: Caller): Action<Notice>[] => [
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
      read();
    },
  },
  {
    label: '发短信',
    when: notice => isOpenMessage(notice) && Number(userOf(notice).phoneType) !== 3,
    run: notice => write(notice, read),
  },
  {
    label: '打电话',
    when: isOpenMessage,
    run: notice => askAndCall(notice, caller),
    main: true,
  },
];
