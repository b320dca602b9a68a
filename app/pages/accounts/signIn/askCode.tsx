import { useState } from 'react';
import { View } from 'react-native';
import {
  CodeField,
  Mask,
  palette,
  AtomicStyles as s,
  Text,
  useCountdown,
} from '../../../ComponentLibrary';
import { maskedPhone } from '../../../core/CommonUtils';
import { DialogBox } from '../../../core/popups/DialogBox';
import { open } from '../../../core/popups/open';

/** A code that the back end sent by itself, as a second factor. */
export interface SentCode {
  phone: string;
  /** Time until which no other code is sent. */
  until: number;
  /** The code that the user entered before. It may still be valid. */
  typed?: string;
  /** Why the previous code was refused. */
  fault?: string;
}

function CodeDialog({ sent, answer }: { sent: SentCode; answer: (code?: string) => void }) {
  const [code, setCode] = useState(sent.typed ?? '');
  const countdown = useCountdown(Math.ceil((sent.until - Date.now()) / 1000));
  return (
    <Mask visible usepopup animationType="fade" title="短信验证" onClose={answer}>
      <DialogBox
        title="短信验证"
        actions={[
          code
            ? { label: '确定', onPress: () => answer(code), main: true }
            : { label: '取消', onPress: () => answer() },
        ]}
      >
        <View style={[s.plr(24), s.pt(4), s.pb(20)]}>
          <Text style={[s.fSize(14), s.lh(20), s.color(palette.muted)]}>
            验证码已发送至 {maskedPhone(sent.phone)}
          </Text>
          <CodeField
            value={code}
            onChange={setCode}
            countdown={countdown}
            waitingText={seconds => `已发送${seconds}s`}
            placeholder="请输入短信验证码"
            keyboardType="phone-pad"
            secureTextEntry
            autoFocus
            style={[s.mt(8), s.plr(12), s.radiusA(8), s.bgColor('#F5F7F8')]}
          />
          {!!sent.fault && !code && (
            <Text role="alert" style={[s.mt(8), s.fSize(13), s.color(palette.alert)]}>
              {sent.fault}
            </Text>
          )}
        </View>
      </DialogBox>
    </Mask>
  );
}

/** Asks for the second factor. Resolves with undefined if the user cancels. */
export const askCode = (sentCode: SentCode) =>
  open<string>(answer => <CodeDialog sent={sentCode} answer={answer} />);
