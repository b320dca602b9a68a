import dayjs from 'dayjs';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls';
import { palette } from '../../core/palette';

/** "1天02:05": how long it takes until a document is cancelled; empty once it is too late. */
export function timeLeft(expireDate = '', now = dayjs()): string {
  const left = dayjs(expireDate).diff(now);
  if (!(left > 0)) return '';
  const minutes = Math.floor(left / 60_000);
  const days = Math.floor(minutes / 60 / 24);
  const parts = [Math.floor(minutes / 60) % 24, minutes % 60];
  return (days ? `${days}天` : '') + parts.map(part => `${part}`.padStart(2, '0')).join(':');
}

interface Props {
  until?: string;
  /** As it was told, where the end itself isn't known. */
  left?: string;
}

/** How long it waits to be paid; nothing once it is too late. */
export const TimeLeft = ({ until, left = timeLeft(until) }: Props) =>
  !!left && (
    <Text style={[s.mt(8), s.fSize(13), s.color(palette.muted)]}>
      支付剩余时间 <Text style={s.color(palette.alert)}>{left}</Text> 逾期将自动取消
    </Text>
  );
