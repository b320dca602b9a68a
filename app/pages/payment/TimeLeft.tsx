import { AtomicStyles as s, Text } from '../../components';
import { timeLeft } from './payment';

/** How long the documents wait to be paid. */
export const TimeLeft = ({ until }: { until?: string }) => (
  <Text style={[s.mt(8), s.fSize(13), s.color('#86909C')]}>
    支付剩余时间 <Text style={s.color('#D9161C')}>{timeLeft(until)}</Text> 逾期将自动取消
  </Text>
);
