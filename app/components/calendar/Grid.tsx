import type { Dayjs } from 'dayjs';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { type Cell, cells } from './cells';
import type { Limits, Unit } from './dates';

interface Props {
  type: Unit;
  anchor: Dayjs;
  limits: Limits;
  isSelected: (date: Dayjs) => boolean;
  isBetween?: (date: Dayjs) => boolean;
  onPress: (date: Dayjs) => void;
}

const teal = '#00AEA9';
const formats = { day: 'YYYY年M月D日', month: 'YYYY年M月', year: 'YYYY年' };

const Weekdays = () => (
  <View style={[s.udr, s.btb(0.5), s.bdColor('#EEEEEE')]}>
    {[...'日一二三四五六'].map(name => (
      <Text key={name} style={[s.uf1, s.utxc, s.fSize(12), s.lh(30), s.color('#777')]}>
        {name}
      </Text>
    ))}
  </View>
);

function colour({ outside, disabled }: Cell, selected: boolean) {
  if (selected) return '#fff';
  return outside || disabled ? '#BEBEBE' : '#000';
}

/** One page of the calendar. */
export function Grid({ type, anchor, limits, isSelected, isBetween, onPress }: Props) {
  const showsDays = type === 'day';
  const markStyle = showsDays
    ? [s.w(30), s.h(30), s.radiusA(15)]
    : [s.w(72), s.h(36), s.radiusA(6)];
  return (
    <View>
      {showsDays && <Weekdays />}
      <View style={[s.udr, s.uWrap, s.pt(showsDays ? 4 : 8)]}>
        {cells(type, anchor, limits).map(cell => {
          const selected = !cell.outside && isSelected(cell.date);
          return (
            <Button
              key={cell.date.format('YYYY-MM-DD')}
              disabled={cell.disabled}
              aria-selected={selected}
              accessibilityLabel={cell.date.format(formats[type])}
              style={[s.w_(showsDays ? '14.28%' : '25%'), s.h(showsDays ? 44 : 52), s.uac, s.ujc]}
              onPress={() => onPress(cell.date)}
            >
              <View
                style={[
                  markStyle,
                  s.uac,
                  s.ujc,
                  selected
                    ? s.bgColor(teal)
                    : !cell.outside && isBetween?.(cell.date) && s.bgColor('#E1F6F5'),
                ]}
              >
                <Text style={[s.fSize(cell.outside ? 13 : 14), s.color(colour(cell, selected))]}>
                  {cell.label}
                </Text>
              </View>
            </Button>
          );
        })}
      </View>
    </View>
  );
}
