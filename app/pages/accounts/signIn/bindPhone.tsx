import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { MainApiClient as api, ask } from '../../../api';
import {
  CodeField,
  check,
  Mask,
  PhoneEntry,
  Pill,
  palette,
  AtomicStyles as s,
  showUntilRead,
  Text,
  Toast,
} from '../../../ComponentLibrary';
import { isMobile, maskedPhone } from '../../../core/CommonUtils';
import { whileBusy } from '../../../core/kit/whileBusy';
import { outcome } from '../../../core/outcome';
import { open } from '../../../core/popups/open';
import { PopupHeader } from '../../../core/popups/PopupHeader';
import { messageOf } from '../../../core/ShownError';

interface Props {
  account: string;
  /** The current number, which another account also uses. */
  current?: string;
  answer: (bound?: boolean) => void;
}

const Line = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={[s.udr, s.uac, s.bb(0.5), s.bdColor(palette.line)]}>
    <Text style={[s.w(64), s.fSize(15), s.color(palette.ink)]}>{label}</Text>
    <View style={s.uf1}>{children}</View>
  </View>
);

function BindPhone({ account, current, answer }: Props) {
  const [phone, setPhone] = useState('');
  const [code, setCode] = useState('');
  const isComplete = !!phone && !!code;

  async function send() {
    await check(phone, [
      [value => !value, '请输入手机号'],
      [value => !isMobile(value), '手机号格式错误，请重新填写'],
    ]);
    const fields = { mobilePhoneNumber: phone };
    // Doesn't throw, so that the countdown starts in any case: the code may be on its way.
    await whileBusy(ask(api.shopPermission_sendLoginCaptchaapi_POST, fields, { ok: [0] })).then(
      () => Toast.success('短信验证码已发送！'),
      error => Toast.fail(messageOf(error)),
    );
  }

  async function bind() {
    if (!isComplete) return;
    const fields = { mobilePhoneNumber: phone, account, captcha: code };
    const request = ask(api.shopPermission_judgeLoginCaptchaapi_GET, fields, { ok: [0] });
    Toast.success(
      await outcome(() => request, '绑定结果未知，请重新登录试试').catch(showUntilRead),
    );
    answer(true);
  }

  return (
    <Mask visible usepopup animationType="fade" title="绑定手机号" onClose={answer}>
      <View style={[s.w(320), s.pb(20), s.radiusA(12), s.bgColor('#fff')]}>
        <PopupHeader title="绑定手机号" onClose={answer} />
        <View style={s.plr(20)}>
          <Text
            style={[
              s.pa(10),
              s.radiusA(6),
              s.fSize(12),
              s.lh(18),
              s.color(palette.alert),
              s.bgColor('#FFF1F0'),
            ]}
          >
            提示：(1)一个手机号只能绑定一个账号；(2)当前手机号已被其他账号使用；(3)请输入当前手机号验证或更换其他手机号。
          </Text>
          <Text style={[s.mt(12), s.mb(4), s.fSize(13), s.color(palette.muted)]}>
            当前手机号：{maskedPhone(current)}
          </Text>
          <Line label="手机号">
            <PhoneEntry
              value={phone}
              onChange={setPhone}
              placeholder="请输入"
              accessibilityLabel="手机号"
              returnKeyType="done"
            />
          </Line>
          <Line label="验证码">
            <CodeField
              value={code}
              onChange={setCode}
              send={send}
              placeholder="请输入"
              accessibilityLabel="验证码"
              waitingText={seconds => `${seconds}s重新发送`}
            />
          </Line>
          <Pill label="立即绑定" dimmed={!isComplete} onPress={bind} style={s.mt(20)} />
        </View>
      </View>
    </Mask>
  );
}

/** Binds an account to a phone of its own. Resolves with true once that is done. */
export const bindPhone = (account: string, currentPhone?: string) =>
  open<boolean>(answer => <BindPhone account={account} current={currentPhone} answer={answer} />);
