/*
 * Shows a text message in a preview that looks like a phone screen, and sends it when the user
 * confirms. `sendText` binds the number and the text to `send`, wraps that in `changeOnce` and
 * opens the popup. `Preview` hands the function to `useAccept`, and the answer travels back to the
 * caller of `sendText`. The request is thus made while the popup is in charge, not by the caller.
 */
import dayjs from 'dayjs';
import { LinearGradient } from 'expo-linear-gradient';
import { ScrollView } from 'react-native';
import { MainApiClient as api, ask } from '../../../api';
import type { Notice } from '../../../api/records/messages';
import {
  Button,
  changeOnce,
  IconSvg,
  Mask,
  Pill,
  palette,
  AtomicStyles as s,
  Text,
  Toast,
} from '../../../ComponentLibrary';
import { outcome } from '../../../core/outcome';
import { open, type Reply } from '../../../core/popups/open';
import { useAccept } from '../../../core/popups/useAccept';
import { session } from '../../../core/store';

/**
 * The request takes lists, but this sends one message to one number. Without a customer in the
 * session, `custInfoId` is undefined and the request is made all the same.
 */
async function send(sendTo: string, contentSms: string) {
  const messageDto = { sysCode: 'S0008', sendTo: [sendTo], contentSms };
  const custInfoId = session().customer?.id;
  const list = [{ sendMessageDTO: messageDto, custInfoId, userId: null, memoId: '' }];
  // The second argument tells the user that the message may already have gone out and to check
  // with the receiver first, because a repeated request could send it twice.
  const message = await outcome(
    () => ask(api.shopShortMessage_sendMessagend_POST, { list }),
    '短信可能已发出，请先与用户确认',
  );
  // Falls back to the fixed text if the back end returns an empty message.
  Toast.success(message || '发送成功');
}

interface Props {
  text: string;
  send: () => Promise<unknown>;
  answer: Reply<boolean>;
}

/** Preview of the message, as on the receiver's phone. */
function Preview({ text, send, answer }: Props) {
  // The mask and the lower button both use `close`, so leaving the preview that way doesn't
  // confirm it; only the pill calls `finish`.
  const { close, finish } = useAccept(answer, { send });
  return (
    <Mask visible usepopup animationType="fade" title="发短信" onClose={close}>
      <LinearGradient
        colors={['#0C7C86', '#12323F']}
        style={[s.w(302), s.radiusA(16), s.plr(20), s.pt(28), s.pb(20)]}
      >
        <Text style={[s.fSize(44), s.lh(52), s.fWeight('300'), s.color('#fff'), s.utxc]}>
          {dayjs().format('HH:mm')}
        </Text>
        <ScrollView
          style={[s.mtb(20), s.maxh(200), s.radiusA(12), s.bgColor('rgba(255,255,255,.92)')]}
          contentContainerStyle={s.pa(14)}
        >
          <Text style={[s.fSize(14), s.lh(22), s.color(palette.ink)]}>{text}</Text>
        </ScrollView>
        <Pill label="确认发送" onPress={() => finish(true)} />
      </LinearGradient>
      <Button accessibilityLabel="关闭" onPress={close} style={[s.mt(16), s.pa(8), s.uSelfCenter]}>
        <IconSvg type="iconyixiangshangjiaDanchuangguanbi" width={32} height={32} newfill="#fff" />
      </Button>
    </Mask>
  );
}

/** Shows a preview of a text message. Resolves with true once the user has sent it. */
export const sendText = (notice: Notice, phone: string, text: string) =>
  open<boolean>(answer => (
    <Preview
      text={text}
      send={() => changeOnce(notice, '发短信', () => send(phone, text))}
      answer={answer}
    />
  ));
