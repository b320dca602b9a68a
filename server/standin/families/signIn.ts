import { bare, type Context, main, mainOpen, type Refusal, refuse } from '../kit';
import { checkNewPassword, decryptPassword } from '../password';
import { image, text } from '../picture';
import type { World } from '../world';
import { type Account, customerOf } from '../world/accounts';
import { frontMessages } from '../world/frontMessages';
import { menuOf } from '../world/menus';
import { endSession, openSession } from '../world/sessions';

type Anyone = Context<Account | undefined>;

/** The code in all text messages, because no phone receives them. */
const smsCode = '123456';

const purposes = { secondFactor: '1', signIn: '2', firstLogin: '3', recovery: '4' };

export function sendSms(world: World, phone: string, account: string, purpose: string) {
  world.smsCodes.push({ phone, account, purpose, code: smsCode });
}

/** Uses up a code that was sent for this purpose. Returns false if the code is wrong. */
export function useSmsCode(world: World, account: string, purpose: string, code: unknown) {
  const index = world.smsCodes.findIndex(
    sms => sms.account === account && sms.purpose === purpose && sms.code === code,
  );
  if (index >= 0) world.smsCodes.splice(index, 1);
  return index >= 0;
}

const findAccount = (world: World, name: unknown) =>
  world.accounts.find(account => account.account === name || (name && account.mobile === name));

const accountFields = ({ mobile, userName, email, account }: Account) => ({
  mobile,
  userName,
  email,
  account,
});

/** Checks the password. After three wrong ones from a device, it also requires a picture code. */
function checkPassword({ world, fields }: Anyone, account: Account | undefined) {
  const device = fields.imgCodeId ?? '';
  const wrongAttempts = world.wrongPasswords.get(device) ?? 0;
  if (wrongAttempts >= 3 && (!fields.imgCode || fields.imgCode !== world.pictureCodes.get(device)))
    refuse(fields.imgCode ? '图片验证码错误' : '请输入图片验证码', 1004);
  if (account && decryptPassword(fields.password) === account.password) {
    world.wrongPasswords.delete(device);
    return;
  }
  world.wrongPasswords.set(device, wrongAttempts + 1);
  refuse('账号或密码错误', wrongAttempts >= 2 ? 1004 : 1);
}

function signIn(context: Anyone) {
  const { world, fields } = context;
  const account = findAccount(world, fields.userName);
  const bySms = fields.msgType === purposes.signIn;
  if (!bySms) checkPassword(context, account);
  if (!account) return refuse('账号不存在');
  if (account.status !== 'active') refuse('账号已停用，请联系主账号');
  if (bySms && !useSmsCode(world, account.account, purposes.signIn, fields.msgCode))
    refuse('短信验证码错误');

  const { extraStep } = account;
  if (extraStep === 'firstLogin') {
    const { ssoLoginToken } = openSession(world, account);
    refuse('首次登录，请完善信息', 1001, { account: accountFields(account), ssoLoginToken });
  }
  if (extraStep === 'newPhone')
    refuse('手机号已被其他账号使用', 1005, { repeatAccounts: account.mobile });
  if (extraStep === 'secondFactor' && !bySms) {
    const { secondFactor } = purposes;
    if (!useSmsCode(world, account.account, secondFactor, fields.msgCode)) {
      if (account.mobile) sendSms(world, account.mobile, account.account, secondFactor);
      refuse(fields.msgCode ? '短信验证码错误' : '请输入短信验证码', 1002, {
        account: accountFields(account),
      });
    }
  }
  return openSession(world, account);
}

function setPassword(account: Account, encrypted: unknown) {
  const password = decryptPassword(encrypted);
  const brokenRule = checkNewPassword(password, account.account);
  if (brokenRule) refuse(brokenRule);
  account.password = password;
}

/** Some requests report refusals in `msg`, with the code for success. */
const reportRefusal = (action: () => void) => {
  try {
    action();
    return { status: 'true', msg: '成功' };
  } catch (error) {
    if (!(error as Refusal).answer) throw error;
    return { status: 'false', msg: (error as Refusal).message };
  }
};

const merchantAccount = ({ world, fields }: Anyone) => {
  const account = findAccount(world, fields.custLoginName);
  const customer = account && customerOf(world, account);
  const isCorrect =
    customer?.customerName === fields.custFullName &&
    customer?.legalPerson === fields.custLegalPerson;
  return isCorrect ? account : undefined;
};

export const signInFamily = [
  ...mainOpen({
    'POST /appLogin.nd': signIn,
    'POST /login.nd': signIn,
    'POST /ping.nd': () => refuse('请使用账号密码登录'),
    'POST /appPing.nd': ({ world, fields }) =>
      world.sessions.some(
        session =>
          session.token === fields.ssologintoken &&
          session.account === fields.account &&
          !session.ended,
      )
        ? {}
        : refuse('登录已过期，请登录', 400),
    'GET /queryAccountByPhone.nd': ({ world, fields }) => ({
      list: world.accounts
        .filter(account => account.mobile && account.mobile === fields.phone)
        .map(({ account, userName }) => ({ account, name: `${userName}（${account}）` })),
    }),
    'POST /logout.nd': ({ world, account }) => {
      if (account) endSession(world, account.account);
      return {};
    },

    'GET /getMsmByPhone.nd': ({ world, fields }) =>
      reportRefusal(() => {
        const account = findAccount(world, fields.account) ?? refuse('账号不存在');
        const newPhone = fields.msgType === purposes.firstLogin;
        if (!newPhone && account.mobile !== fields.phone) refuse('手机号与账号不匹配');
        sendSms(world, fields.phone, account.account, fields.msgType);
      }),
    'GET /checkImg2.nd': ({ world, fields }) => {
      const code = `${1000 + ((world.nextId() * 7919) % 9000)}`;
      world.pictureCodes.set(fields.imgCodeId, code);
      return { img: image(96, 36, '#eef6f6', text(code, 24, '#008a86')) };
    },
    'POST /checkMsgCode.nd': ({ world, fields }) => {
      const { account, msgCode: code } = fields;
      if (!useSmsCode(world, account, purposes.recovery, code)) refuse('短信验证码错误');
      // The next request sends the code again, together with the new password.
      sendSms(world, '', account, purposes.recovery);
      return {};
    },
    'POST /resetPwdByPhone.nd': ({ world, fields }) =>
      reportRefusal(() => {
        const account = findAccount(world, fields.account) ?? refuse('账号不存在');
        const { recovery } = purposes;
        if (!useSmsCode(world, account.account, recovery, fields.msmCode))
          refuse('短信验证码已失效');
        setPassword(account, fields.pwd);
      }),
    'POST /verifyQuestion.nd': context => (merchantAccount(context) ? '' : 'Error'),
    'POST /modifyByQuestion.nd': context =>
      reportRefusal(() =>
        setPassword(merchantAccount(context) ?? refuse('商家信息不可用'), context.fields.password),
      ),
    'POST /activeEnterpriseUser/editEnterpriseUser.nd': ({ world, fields, headers }) => {
      const account = findAccount(world, headers.get('account')) ?? refuse('账号不存在');
      if (!useSmsCode(world, account.account, purposes.firstLogin, fields.validationCode))
        refuse('短信验证码错误');
      if (fields.password !== fields.npassword) refuse('您输入的两次密码不一致');
      setPassword(account, fields.npassword);
      const { name: userName, email, phone: mobile } = fields;
      Object.assign(account, { userName, email, mobile, extraStep: undefined });
      return {};
    },

    'POST /appVersion.nd': ({ world }) => bare({ code0: 0, info: world.newestApp }),
    'GET /fast/report/privacyPolicy.nd': () => ({
      list: [
        {
          pageKey: '2024-01',
          pageContent: '<h3>用户协议与隐私政策</h3><p>我们只收集办理业务所需的信息。</p>',
        },
      ],
    }),
  }),
  ...main({
    'GET /getUserInfo.nd': ({ account }) => ({ data: accountFields(account) }),
    'GET /imSign.nd': ({ account }) => ({ sign: `im-${account.id}` }),
    'GET /menu/list.nd': ({ account }) => ({ list: menuOf(account) }),
    'GET /msg/getFrontMsg.nd': () => ({ list: frontMessages }),
    'POST /checkPayPwd.nd': ({ account, fields }) => ({
      msg: decryptPassword(fields.payPwd) === account.payPassword ? '支付密码正确' : '支付密码错误',
    }),
    'POST /checkLorvekLogin.nd': () => ({}),
    'POST /bindAccount.nd': () => ({}),
    'GET /queryAccountUnionid.nd': () => ({ list: [] }),
    'POST /unBind.nd': () => ({}),
    'POST /changeUnionidAccount.nd': () => ({}),
    'POST /index.nd': ({ world }) => ({ topPictureList: world.topPictures }),
  }),
  ...mainOpen({
    'POST /shopPermission/sendLoginCaptcha.api': ({ world, fields }) => {
      sendSms(world, fields.mobilePhoneNumber, fields.mobilePhoneNumber, 'bind');
      return {};
    },
    'GET /shopPermission/judgeLoginCaptcha.api': ({ world, fields }) => {
      const phone = fields.mobilePhoneNumber;
      const account = findAccount(world, fields.account) ?? refuse('账号不存在');
      if (!useSmsCode(world, phone, 'bind', fields.captcha)) refuse('短信验证码错误');
      // A phone number belongs to one account. When another account verifies it, the first one loses it.
      for (const other of world.accounts) if (other.mobile === phone) other.mobile = '';
      Object.assign(account, { mobile: phone, extraStep: undefined });
      return { msg: '绑定成功，请重新登录' };
    },
  }),
];
