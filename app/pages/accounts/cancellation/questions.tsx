import { View } from 'react-native';
import { MainApiClient as api, ask, dict } from '../../../api';
import {
  CodeField,
  palette,
  AtomicStyles as s,
  Text,
  TextInput,
  Tick,
  Toast,
  type useCountdown,
} from '../../../ComponentLibrary';
import { maskedPhone } from '../../../core/CommonUtils';
import { useAnswer } from '../../../core/frames/useAnswer';
import { useStoreState } from '../../../core/store';
import { CancellationSection, Conditions, GreyBox } from './texts';

/** Purpose of the code, as the back end names it. */
export const codeType = 'applyCancelAccount';

export const emptyCancellation = {
  agreed: false,
  code: '',
  /** Why the last code was wrong. */
  codeError: '',
  /** Selected by default, also while the list of reasons isn't loaded. */
  reason: { key: '90701', name: '这个账号不想用了' },
  explanation: '',
};
export type CancellationRequest = typeof emptyCancellation;

interface Props {
  form: CancellationRequest;
  set: (changes: Partial<CancellationRequest>) => void;
}

const alertText = [s.fSize(12), s.lh(18), s.color(palette.alert)];

export const CancellationAgreement = ({ form, set, onRead }: Props & { onRead: () => void }) => (
  <CancellationSection title="申请注销岚隼账号">
    <Conditions />
    <Text style={[alertText, s.mt(12)]}>
      提示：如果账号绑定了业务档案，注销成功后档案将随之删除
    </Text>
    <View style={[s.udr, s.mt(8)]}>
      <Tick on={form.agreed} onPress={() => set({ agreed: !form.agreed })} />
      <Text style={[s.uf1, s.pt(11), s.fSize(14), s.lh(22), s.color(palette.body)]}>
        {'申请注销即标识您自愿放弃账号内所有\n虚拟资产并同意'}
        <Text role="link" onPress={onRead} style={s.color(palette.accent)}>
          《注销须知》
        </Text>
      </Text>
    </View>
  </CancellationSection>
);

interface IdentityProps extends Props {
  isCodeSent: boolean;
  onSent: () => void;
  countdown: ReturnType<typeof useCountdown>;
}

export function Identity({ form, set, isCodeSent, onSent, countdown }: IdentityProps) {
  const mobile = useStoreState(state => state.userModel.account?.mobile);

  async function send() {
    await ask(api.account_sendMsgnd_POST, { type: codeType }, { ok: [0] });
    onSent();
    Toast.success('短信发送成功');
  }

  return (
    <CancellationSection title="申请人身份验证">
      {isCodeSent && (
        <Text style={[s.mb(8), s.fSize(13), s.color(palette.muted)]}>
          申请注销短信验证码已发送至{maskedPhone(mobile)}
        </Text>
      )}
      <CodeField
        value={form.code}
        onChange={code => set({ code })}
        send={send}
        countdown={countdown}
        waitingText={seconds => `${seconds}s`}
        placeholder="请输入短信验证码"
        style={[s.plr(12), s.minh(48), s.radiusA(10), s.bgColor(palette.page)]}
      />
      <Text role="alert" style={[alertText, s.mt(8)]}>
        {form.codeError}
      </Text>
    </CancellationSection>
  );
}

export function Reason({ form, set }: Props) {
  // The selected reason is always shown, even if the list can't be loaded.
  const { value: reasons = [form.reason] } = useAnswer('reasons', () =>
    dict('accountCancellationReasons', { type: 2 }),
  );
  return (
    <CancellationSection title="注销原因">
      <GreyBox>
        {reasons.map(({ key, name }) => (
          <Tick
            key={key}
            role="radio"
            on={String(key) === form.reason.key}
            onPress={() => set({ reason: { key: String(key), name } })}
            label={name}
          />
        ))}
      </GreyBox>
      <TextInput
        value={form.explanation}
        onChangeText={explanation => set({ explanation })}
        multiline
        accessibilityLabel="注销原因"
        placeholder="请输入注销原因"
        placeholderTextColor={palette.faint}
        style={[
          s.mt(12),
          s.pa(12),
          s.h(96),
          s.utxvt,
          s.radiusA(10),
          s.fSize(14),
          s.bgColor(palette.page),
        ]}
      />
    </CancellationSection>
  );
}
