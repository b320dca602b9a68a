import type { Dayjs } from 'dayjs';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { calendarTitle } from './cells';
import type { Unit } from './dates';

const Arrow = ({ icon, label, onPress }: { icon: string; label: string; onPress(): void }) => (
  <Button accessibilityLabel={label} style={[s.w(44), s.h(44), s.uac, s.ujc]} onPress={onPress}>
    <IconSvg type={icon} width={18} height={18} />
  </Button>
);

interface Props {
  type: Unit;
  anchor: Dayjs;
  onTurn: (anchor: Dayjs) => void;
}

/** The title of the calendar's page, with arrows to turn pages. */
export function PageTurner({ type, anchor, onTurn }: Props) {
  const arrow = (icon: string, label: string, count: number, unit: 'month' | 'year') => (
    <Arrow icon={icon} label={label} onPress={() => onTurn(anchor.add(count, unit))} />
  );
  const yearsPerPage = type === 'year' ? 12 : 1;
  return (
    <View style={[s.udr, s.uac]}>
      {arrow(
        'iconfanye_shuang_L',
        type === 'year' ? '更早的年份' : '上一年',
        -yearsPerPage,
        'year',
      )}
      {type === 'day' && arrow('iconfanye_dan_L', '上个月', -1, 'month')}
      <Text
        aria-live="polite"
        style={[s.uf1, s.utxc, s.fSize(16), s.fWeight('500'), s.color(palette.ink)]}
      >
        {calendarTitle(type, anchor)}
      </Text>
      {type === 'day' && arrow('iconfanye_dan_R', '下个月', 1, 'month')}
      {arrow('iconfanye_shuang_R', type === 'year' ? '更晚的年份' : '下一年', yearsPerPage, 'year')}
    </View>
  );
}
