import { type ReactNode, useState } from 'react';
import { MainApiClient as api, ask } from '../../api';
import {
  KeyboardScroll,
  MainButton,
  NavigationService,
  Page,
  ShownError,
  AtomicStyles as s,
  showUntilRead,
  Toast,
  useCountdown,
  useSubmission,
} from '../../ComponentLibrary';
import { rememberPage } from '../../core/inFront';
import { whileBusy } from '../../core/kit/whileBusy';
import {
  CancellationAgreement,
  type CancellationRequest,
  codeType,
  emptyCancellation,
  Identity,
  Reason,
} from './cancellation/questions';
import { CancellationNotice, Consequences } from './cancellation/texts';

type StepName = 'agreement' | 'notice' | 'identity' | 'reason' | 'confirmation';

interface Step {
  content: ReactNode;
  /** Label of the only button, and what it does. */
  next: string;
  go: () => unknown;
}

/** Application to cancel the signed-in account. The back end decides about it later. */
export default function Unsubscribe() {
  const [stepName, setStepName] = useState<StepName>('agreement');
  const [form, setForm] = useState(emptyCancellation);
  const [isCodeSent, setIsCodeSent] = useState(false);
  const countdown = useCountdown();
  const set = (changes: Partial<CancellationRequest>) =>
    setForm(previous => ({ ...previous, ...changes }));
  const { agreed, code, reason, explanation } = form;

  function startApplication() {
    if (!agreed) throw new ShownError('请阅读并同意注销须知', 'info');
    setStepName('identity');
  }

  async function checkCode() {
    if (!code) return set({ codeError: '短信验证码不能为空' });
    try {
      await whileBusy(ask(api.account_checkMsgnd_POST, { type: codeType, code }, { ok: [0] }));
      set({ codeError: '' });
      setStepName('reason');
    } catch {
      set({ codeError: '您输入的验证码有误！' });
    }
  }

  const send = useSubmission(() => {
    const fields = { code, reason: explanation ? `${reason.name},${explanation}` : reason.name };
    return ask(api.account_applyCancelAccountNewnd_POST, fields, { ok: [0] });
  }, {});

  async function apply() {
    const ifStillHere = rememberPage();
    await send().catch(showUntilRead);
    Toast.success('注销申请成功');
    // Replaces this page, so that going back doesn't open it again.
    ifStillHere(() => NavigationService.replace('Login'));
  }

  const steps: Record<StepName, Step> = {
    agreement: {
      content: <CancellationAgreement form={form} set={set} onRead={() => setStepName('notice')} />,
      next: '申请注销',
      go: startApplication,
    },
    notice: {
      content: <CancellationNotice />,
      next: '已阅读并同意',
      go() {
        set({ agreed: true });
        setStepName('agreement');
      },
    },
    identity: {
      content: (
        <Identity
          form={form}
          set={set}
          isCodeSent={isCodeSent}
          countdown={countdown}
          onSent={() => setIsCodeSent(true)}
        />
      ),
      next: '下一步',
      go: checkCode,
    },
    reason: {
      content: <Reason form={form} set={set} />,
      next: '提交',
      go: () => setStepName('confirmation'),
    },
    confirmation: { content: <Consequences />, next: '确定', go: apply },
  };
  const step = steps[stepName];

  return (
    <Page title="账号注销">
      <KeyboardScroll
        key={stepName}
        style={s.bgColor('#fff')}
        contentContainerStyle={s.pb(24)}
        footer={<MainButton label={step.next} onPress={step.go} />}
      >
        {step.content}
      </KeyboardScroll>
    </Page>
  );
}
