import { MainApiClient as api, ask } from '../../api';
import { toastFailure } from '../../components/refusals';
import { perform } from '../../components/screen/Actions';
import { Toggle } from '../../components/Toggle';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { useAnswer } from '../../core/frames/useAnswer';
import { palette } from '../../core/palette';

const loadIsOn = async () => Number(await ask(api.custProblem_selectNoticeFlagnd_GET)) === 1;

/** Switches pop-up notices on the account's phone on and off. */
export function PushSwitch() {
  const { value: isOn = false, reload } = useAnswer('push', () => toastFailure(loadIsOn()));
  const [label, flag] = isOn ? (['关闭', 2] as const) : (['开启', 1] as const);
  const toggle = () =>
    perform(
      { label, send: () => ask(api.custProblem_openNoticend_POST, { flag }) },
      'push',
      reload,
    );
  return (
    <Button
      role="switch"
      aria-checked={isOn}
      accessibilityLabel="通知弹窗提示"
      style={[
        s.minh(48),
        s.mlr(12),
        s.mt(12),
        s.plr(12),
        s.radiusA(10),
        s.udr,
        s.uac,
        s.bgColor('#fff'),
      ]}
      onPress={toggle}
    >
      <Text style={[s.uf1, s.fSize(14), s.color(palette.ink)]}>通知弹窗提示</Text>
      <Text style={[s.mr(8), s.fSize(13), s.color(palette.muted)]}>
        {isOn ? '已开启' : '已关闭'}
      </Text>
      <Toggle on={isOn} />
    </Button>
  );
}
