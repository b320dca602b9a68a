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
import { LogoPage } from './signIn/LogoPage';
import { field, ground } from './signIn/parts';
import { phoneChecks, sendCode } from './signIn/sendCode';

const untouched = {
  account: '',
  phone: '',
  code: '',
  custLoginName: '',
  custFullName: '',
  custLegalPerson: '',
};
type Form = typeof untouched;

interface RoadProps {
  form: Form;
  set: (changes: Partial<Form>) => void;
  countdown: ReturnType<typeof useCountdown>;
}

/** The phone that the account is bound to still receives messages. */
function ByPhone({ form, set, countdown }: RoadProps) {
  const phone = useRef<TextInputInstance>(null);
  const code = useRef<TextInputInstance>(null);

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
        next={phone}
        style={field}
      />
      <Entry
        ref={phone}
        value={form.phone}
        onChange={typed => set({ phone: typed })}
        placeholder="请输入手机号"
        keyboardType="phone-pad"
        maxLength={11}
        next={code}
        style={field}
      />
      <CodeField
        ref={code}
        value={form.code}
        onChange={typed => set({ code: typed })}
        send={send}
        countdown={countdown}
        label="发送验证码"
        waitingText={seconds => `(${seconds})重新获取`}
        style={field}
      />
    </>
  );
}

/** For a lost phone: the merchant's data prove who the user is. */
function ByMerchant({ form, set }: RoadProps) {
  const name = useRef<TextInputInstance>(null);
  const person = useRef<TextInputInstance>(null);
  return (
    <>
      <Entry
        value={form.custLoginName}
        onChange={custLoginName => set({ custLoginName })}
        placeholder="请输入商家登录账号"
        maxLength={20}
        next={name}
        style={field}
      />
      <Entry
        ref={name}
        value={form.custFullName}
        onChange={custFullName => set({ custFullName })}
        placeholder="请输入商家全称"
        maxLength={30}
        next={person}
        style={field}
      />
      <Entry
        ref={person}
        value={form.custLegalPerson}
        onChange={custLegalPerson => set({ custLegalPerson })}
        placeholder="请输入商家法人姓名"
        maxLength={15}
        style={field}
      />
      <Text style={[s.mb(12), s.fSize(12), s.lh(18), s.color(palette.muted)]}>
        如果更换设备，需要修改手机号，请联系分公司客户发展部部长
      </Text>
    </>
  );
}

async function proveByPhone({ account, code: msgCode }: Form) {
  await check({ account, msgCode }, [
    need('account', '用户名不能为空'),
    need('msgCode', '请输入验证码'),
  ]);
  await ask(api.checkMsgCodend_POST, { account, msgCode });
  return { account, msgCode };
}

/** Says "Error" for a no, and whatever it likes, or nothing, for a yes. */
const merchantKnown = { ok: (answer: unknown) => !refuses(answer) };

async function proveByMerchant({ custLoginName, custFullName, custLegalPerson }: Form) {
  const merchant = { custLoginName, custFullName, custLegalPerson };
  const answer = await ask(api.verifyQuestionnd_POST, merchant, merchantKnown);
  if (answer === 'Error') throw new ShownError('商家信息不可用');
  return { ...merchant, type: 'unAble' };
}

const roads = {
  phone: { name: '原手机可用', Questions: ByPhone, prove: proveByPhone },
  merchant: { name: '原手机不可用', Questions: ByMerchant, prove: proveByMerchant },
};
type Road = keyof typeof roads;

const tabs = {
  term: 'road',
  options: Object.entries(roads).map(([key, { name }]) => ({ key, name })),
};

/** Finds out who forgot a password, by one of two roads. */
export default function RetrievePwd() {
  const [road, setRoad] = useState<Road>('phone');
  const [form, setForm] = useState(untouched);
  const countdown = useCountdown();
  const { Questions, prove } = roads[road];

  async function next() {
    const here = rememberPage();
    const proved = await prove(form);
    here(() => NavigationService.navigate('ResetPwd', proved));
  }
  return (
    <LogoPage>
      <Tabs of={tabs} value={road} onChange={chosen => setRoad(chosen.road as Road)} />
      <KeyboardScroll {...ground}>
        <Questions
          form={form}
          set={changes => setForm(was => ({ ...was, ...changes }))}
          countdown={countdown}
        />
        <Pill label="下一步" onPress={next} />
      </KeyboardScroll>
    </LogoPage>
  );
}
