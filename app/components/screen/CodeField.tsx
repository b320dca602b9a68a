import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { outcome } from '../../core/outcome';
import { palette } from '../../core/palette';
import { Entry, type EntryProps } from './Entry';
import { useCountdown } from './useCountdown';

interface Props extends Omit<EntryProps, 'right'> {
  /**
   * Sends a code. The next one can be sent 60 seconds later. Without this, codes are sent elsewhere, and
   * the field only shows a running countdown.
   */
  send?: () => Promise<unknown>;
  /** No code can be sent yet. */
  disabled?: boolean;
  label?: string;
  waitingText?: (seconds: number) => string;
  /** A countdown of the screen, if it must continue without this field. */
  countdown?: ReturnType<typeof useCountdown>;
}

/** A field for a code from a text message, with a button that sends one. */
export function CodeField({ send, disabled, countdown, ...props }: Props) {
  const { label = '获取验证码', waitingText = seconds => `${seconds}s 重新获取`, ...entry } = props;
  const ownCountdown = useCountdown();
  const { left: secondsLeft, start } = countdown ?? ownCountdown;
  const canSend = secondsLeft <= 0 && !disabled;

  async function requestCode() {
    if (send) await outcome(send, '短信可能已发出，请留意查收');
    start();
  }

  return (
    <Entry
      placeholder="短信验证码"
      maxLength={10}
      keyboardType="number-pad"
      autoComplete="one-time-code"
      {...entry}
      right={
        (send || secondsLeft > 0) && (
          <Button disabled={!canSend} onPress={requestCode} style={[s.minh(44), s.pl(12), s.ujc]}>
            <Text style={[s.fSize(14), s.color(canSend ? palette.accent : palette.faint)]}>
              {secondsLeft > 0 ? waitingText(secondsLeft) : label}
            </Text>
          </Button>
        )
      }
    />
  );
}
