import dayjs from 'dayjs';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls';
import { palette } from '../../core/palette';

/** "1天02:05": the time until a document is cancelled; empty if it has passed. */
export function timeLeft(expireDate = '', now = dayjs()): string {
  const milliseconds = dayjs(expireDate).diff(now);
  if (!(milliseconds > 0)) return '';
  const minutes = Math.floor(milliseconds / 60_000);
  const days = Math.floor(minutes / 60 / 24);
  const parts = [Math.floor(minutes / 60) % 24, minutes % 60];
  return (days ? `${days}天` : '') + parts.map(part => `${part}`.padStart(2, '0')).join(':');
}

interface Props {
  until?: string;
  /** The remaining time as a text, if `until` isn't known. */
  left?: string;
}

/** The time that is left for the payment; nothing if it has passed. */
export const TimeLeft = ({ until, left = timeLeft(until) }: Props) =>
  !!left && (
    <Text style={[s.mt(8), s.fSize(13), s.color(palette.muted)]}>
      支付剩余时间 <Text style={s.color(palette.alert)}>{left}</Text> 逾期将自动取消
    </Text>
  );
