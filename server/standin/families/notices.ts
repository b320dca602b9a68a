import '../world/notices';
import { main, refuse } from '../kit';

/** The actions that notices offer. */
export const noticeFamily = main({
  'GET /custProblem/selectNoticeFlag.nd': ({ world, account }) => ({
    data: world.silent.has(account.account) ? 2 : 1,
  }),
  'POST /custProblem/openNotice.nd': ({ world, account, fields }) => {
    if (`${fields.flag}` === '1') world.silent.delete(account.account);
    else world.silent.add(account.account);
    return {};
  },
  'POST /crmShopPotentialUser/findPhone.nd': ({ world, fields }) => {
    const [origin, id, purpose] = `${fields.orderCode}`.split('@');
    if (purpose === '2' && !fields.custPhone) refuse('请输入主叫号码');
    const potentialUser = world.potentialUsers.find(user => `${user.id}` === id);
    if (origin === 'user') return { data: { userPhone: potentialUser?.phone } };
    // People who aren't customers yet are called through a temporary number ("middlePhone").
    return { data: { [purpose === '1' ? 'userPhone' : 'middlePhone']: '17000000778' } };
  },
  'POST /delayMsgTask/userActiveSendShortMsg/{userId}.nd': ({ account }) => ({
    data: {
      massageContent: `【澜岳】您好，我是澜岳专卖店的${account.userName}。您关注的产品现有以旧换新补贴，欢迎到店体验。`,
    },
  }),
  'POST /shopShortMessage/sendMessage.nd': ({ world, fields }) => {
    for (const { sendMessageDTO: message } of fields.list)
      world.texts.push({ to: message.sendTo[0], text: message.contentSms });
    return { msg: '发送成功' };
  },
});
