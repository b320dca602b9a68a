import { useRef, useState } from 'react';
import type { TextInputInstance } from 'react-native';
import { MainApiClient as api, ask } from '../../api';
import {
  CodeField,
  check,
  Entry,
  KeyboardScroll,
  NavigationService,
  need,
  PhoneEntry,
  Pill,
  palette,
  ShownError,
  AtomicStyles as s,
  Tabs,
  Text,
  useCountdown,
} from '../../ComponentLibrary';
import { rememberPage } from '../../core/inFront';
import { refuses } from '../../core/request';
import { inputStyle, whitePage } from './signIn/formParts';
import { LogoPage } from './signIn/LogoPage';
import { phoneChecks, sendCode } from './signIn/sendCode';

const emptyForm = {
  account: '',
  phone: '',
  code: '',
  custLoginName: '',
  custFullName: '',
  custLegalPerson: '',
};
type Form = typeof emptyForm;

interface MethodProps {
  form: Form;
  set: (changes: Partial<Form>) => void;
  countdown: ReturnType<typeof useCountdown>;
}

/** For users who still have the account's phone. */
function ByPhone({ form, set, countdown }: MethodProps) {
  const phoneInput = useRef<TextInputInstance>(null);
  const codeInput = useRef<TextInputInstance>(null);

  async function send() {
    await check(form.phone, phoneChecks);
    await check(form, [need('account', '请输入用户名')]);
    await sendCode({ account: form.account, phone: form.phone, msgType: '4', loginType: 'CS' });
  }

  return (
    <>
      <Entry
        value={form.account}
        onChange={account => set({ account })}
        placeholder="请输入登录账号"
        maxLength={11}
        next={phoneInput}
        style={inputStyle}
      />
      <PhoneEntry
        ref={phoneInput}
        value={form.phone}
        onChange={phone => set({ phone })}
        placeholder="请输入手机号"
        next={codeInput}
        style={inputStyle}
      />
      <CodeField
        ref={codeInput}
        value={form.code}
        onChange={code => set({ code })}
        send={send}
        countdown={countdown}
        label="发送验证码"
        waitingText={seconds => `(${seconds})重新获取`}
        style={inputStyle}
      />
    </>
  );
}

/** For users without that phone: the merchant's data prove their identity. */
function ByMerchant({ form, set }: MethodProps) {
  const nameInput = useRef<TextInputInstance>(null);
  const personInput = useRef<TextInputInstance>(null);
  return (
    <>
      <Entry
        value={form.custLoginName}
        onChange={custLoginName => set({ custLoginName })}
        placeholder="请输入商家登录账号"
        maxLength={20}
        next={nameInput}
        style={inputStyle}
      />
      <Entry
        ref={nameInput}
        value={form.custFullName}
        onChange={custFullName => set({ custFullName })}
        placeholder="请输入商家全称"
        allowsSpaces
        maxLength={30}
        next={personInput}
        style={inputStyle}
      />
      <Entry
        ref={personInput}
        value={form.custLegalPerson}
        onChange={custLegalPerson => set({ custLegalPerson })}
        placeholder="请输入商家法人姓名"
        allowsSpaces
        maxLength={15}
        style={inputStyle}
      />
      <Text style={[s.mb(12), s.fSize(12), s.lh(18), s.color(palette.muted)]}>
        如果更换设备，需要修改手机号，请联系分公司客户发展部部长
      </Text>
    </>
  );
}

async function verifyByPhone({ account, code: msgCode }: Form) {
  await check({ account, msgCode }, [
    need('account', '用户名不能为空'),
    need('msgCode', '请输入验证码'),
  ]);
  await ask(api.checkMsgCodend_POST, { account, msgCode });
  return { account, msgCode };
}

/** The answer is "Error" for wrong data. For correct data it is anything else, or empty. */
const requestOptions = { ok: (answer: unknown) => !refuses(answer) };

async function verifyByMerchant({ custLoginName, ...form }: Form) {
  // The names have no spaces. Only input methods need some, while they compose.
  const custFullName = form.custFullName.replace(/\s/g, '');
  const custLegalPerson = form.custLegalPerson.replace(/\s/g, '');
  const merchant = { custLoginName, custFullName, custLegalPerson };
  const answer = await ask(api.verifyQuestionnd_POST, merchant, requestOptions);
  if (answer === 'Error') throw new ShownError('商家信息不可用');
  return { ...merchant, type: 'unAble' };
}

const methods = {
  phone: { name: '原手机可用', Questions: ByPhone, verify: verifyByPhone },
  merchant: { name: '原手机不可用', Questions: ByMerchant, verify: verifyByMerchant },
};
type Method = keyof typeof methods;

const tabs = {
  term: 'method',
  options: Object.entries(methods).map(([key, { name }]) => ({ key, name })),
};

/** Verifies users who forgot their password, by phone or by the merchant's data. */
export default function RetrievePwd() {
  const [method, setMethod] = useState<Method>('phone');
  const [form, setForm] = useState(emptyForm);
  const countdown = useCountdown();
  const { Questions, verify } = methods[method];

  async function verifyAndContinue() {
    const ifStillHere = rememberPage();
    const verifiedData = await verify(form);
    ifStillHere(() => NavigationService.navigate('ResetPwd', verifiedData));
  }
  return (
    <LogoPage>
      <Tabs of={tabs} value={method} onChange={terms => setMethod(terms.method as Method)} />
      <KeyboardScroll {...whitePage}>
        <Questions
          form={form}
          set={changes => setForm(previous => ({ ...previous, ...changes }))}
          countdown={countdown}
        />
        <Pill label="下一步" onPress={verifyAndContinue} />
      </KeyboardScroll>
    </LogoPage>
  );
}
