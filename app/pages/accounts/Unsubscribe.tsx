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
import {
  blankCancellation,
  CancellationAgreement,
  type CancellationRequest,
  Identity,
  Reason,
  type,
} from './cancellation/questions';
import { CancellationNotice, Consequences } from './cancellation/texts';

type Place = 'agreement' | 'notice' | 'identity' | 'reason' | 'confirmation';

interface Step {
  content: ReactNode;
  /** The one button, and what it does. */
  next: string;
  go: () => unknown;
}

/** Leads through an application to cancel the signed-in account; the back end decides on it later. */
export default function Unsubscribe() {
  const [at, setAt] = useState<Place>('agreement');
  const [form, setForm] = useState(blankCancellation);
  const [sent, setSent] = useState(false);
  const countdown = useCountdown();
  const set = (changes: Partial<CancellationRequest>) => setForm(was => ({ ...was, ...changes }));
  const { agreed, code, reason, words } = form;

  function begin() {
    if (!agreed) throw new ShownError('请阅读并同意注销须知', 'info');
    setAt('identity');
  }

  async function prove() {
    if (!code) return set({ fault: '短信验证码不能为空' });
    try {
      await ask(api.account_checkMsgnd_POST, { type, code }, { ok: [0] });
      set({ fault: '' });
      setAt('reason');
    } catch {
      set({ fault: '您输入的验证码有误！' });
    }
  }

  const send = useSubmission(() => {
    const fields = { code, reason: words ? `${reason.name},${words}` : reason.name };
    return ask(api.account_applyCancelAccountNewnd_POST, fields, { ok: [0] });
  }, {});

  async function apply() {
    const here = rememberPage();
    await send().catch(showUntilRead);
    Toast.success('注销申请成功');
    // Nothing is left to do here: the way back leads past this page.
    here(() => NavigationService.replace('Login'));
  }

  const steps: Record<Place, Step> = {
    agreement: {
      content: <CancellationAgreement form={form} set={set} onRead={() => setAt('notice')} />,
      next: '申请注销',
      go: begin,
    },
    notice: {
      content: <CancellationNotice />,
      next: '已阅读并同意',
      go() {
        set({ agreed: true });
        setAt('agreement');
      },
    },
    identity: {
      content: (
        <Identity
          form={form}
          set={set}
          sent={sent}
          countdown={countdown}
          onSent={() => setSent(true)}
        />
      ),
      next: '下一步',
      go: prove,
    },
    reason: {
      content: <Reason form={form} set={set} />,
      next: '提交',
      go: () => setAt('confirmation'),
    },
    confirmation: { content: <Consequences />, next: '确定', go: apply },
  };
  const step = steps[at];

  return (
    <Page title="账号注销">
      <KeyboardScroll
        key={at}
        style={s.bgColor('#fff')}
        contentContainerStyle={s.pb(24)}
        footer={<MainButton label={step.next} onPress={step.go} />}
      >
        {step.content}
      </KeyboardScroll>
    </Page>
  );
}
