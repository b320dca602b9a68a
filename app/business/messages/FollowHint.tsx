import type { Id } from '../../api/records/common';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';

const hints: Record<string, string> = {
  1: '请及时点击查看意向用户详情并跟进',
  2: '因电话为系统虚拟电话，建议您在确认顾客需求后询问顾客的真实信息并录入用户运营系统',
};

/** A hint above notices about potential customers. */
export const FollowHint = ({ type }: { type: Id }) => (
  <Text
    style={[s.plr(12), s.ptb(8), s.fSize(12), s.lh(18), s.color('#D25F00'), s.bgColor('#FFF3E8')]}
  >
    {hints[type] ?? hints[1]}
  </Text>
);
