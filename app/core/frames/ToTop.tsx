import { AtomicStyles as s } from '../AtomicStyles';
import { Button } from '../controls/Button';
import { IconSvg } from '../controls/IconSvg';

/** Over a long page that has been scrolled down. */
export const ToTop = ({ onPress }: { onPress: () => void }) => (
  <Button
    accessibilityLabel="回到顶部"
    onPress={onPress}
    style={[
      s.upa,
      s.right(16),
      s.bottom(15),
      s.w(42),
      s.h(42),
      s.radiusA(21),
      s.uac,
      s.ujc,
      s.bgColor('#fff'),
      { boxShadow: '0 2px 10px rgba(0, 0, 0, .14)' },
    ]}
  >
    <IconSvg type="top" width={20} height={20} />
  </Button>
);
