import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { outcome } from '../../core/outcome';
import { palette } from '../../core/palette';
import { Entry, type EntryProps } from './Entry';
import { useCountdown } from './useCountdown';

interface Props extends Omit<EntryProps, 'right'> {
  /**
   * Asks for a message; the next one can be asked for 60 seconds after it went out. Without it
   * messages come by themselves.
   */
  send?: () => Promise<unknown>;
  /** Nothing can be sent yet. */
  disabled?: boolean;
  label?: string;
  waitingText?: (seconds: number) => string;
  /** The screen's own count, where it outlives the field. */
  countdown?: ReturnType<typeof useCountdown>;
}

/** The code of a short message, with the button that sends for it. */
export function CodeField({ send, disabled, countdown, ...props }: Props) {
  const { label = '获取验证码', waitingText = seconds => `${seconds}s 重新获取`, ...entry } = props;
  const own = useCountdown();
  const { left, start } = countdown ?? own;
  const idle = left <= 0 && !disabled;

  async function ask() {
    if (send) await outcome(send, '短信可能已发出，请留意查收');
    start();
  }

  return (
    <Entry
      placeholder="短信验证码"
      maxLength={10}
      keyboardType="number-pad"
      textContentType="oneTimeCode"
      autoComplete="sms-otp"
      {...entry}
      right={
        (send || left > 0) && (
          <Button disabled={!idle} onPress={ask} style={[s.minh(44), s.pl(12), s.ujc]}>
            <Text style={[s.fSize(14), s.color(idle ? palette.accent : palette.faint)]}>
              {left > 0 ? waitingText(left) : label}
            </Text>
          </Button>
        )
      }
    />
  );
}
