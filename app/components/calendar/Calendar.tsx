import dayjs, { type Dayjs } from 'dayjs';
import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { isImpatientTap } from '../../core/kit/SecondTap';
import { palette } from '../../core/palette';
import { ChipRow } from '../screen/form/ChipRow';
import { type DateInput, type Limits, toDate, type Unit } from './dates';
import { Grid } from './Grid';
import { PageTurner } from './PageTurner';

/** Days and months are dates, years are numbers. With `showSwitch` months and years come with their type. */
export type CalendarChoice = Dayjs | number | { date: Dayjs | number; type: Unit } | undefined;

export interface CalendarProps extends Limits {
  /** Like `defaultDate`, only used at first. */
  type?: Unit;
  defaultDate?: DateInput | null;
  /** Lets the user switch between months and years, which then have separate limits. */
  showSwitch?: boolean | number;
  monthMin?: DateInput;
  monthMax?: DateInput;
  yearMin?: DateInput;
  yearMax?: DateInput;
  /** Shows "清空", which reports undefined. */
  showClearButton?: boolean;
  style?: StyleProp<ViewStyle>;
}

interface Props extends CalendarProps {
  onPressDay(choice?: CalendarChoice): void;
}

/** The height is fixed, because months have four to six weeks. */
export function sheetHeight({ type = 'day', showClearButton, showSwitch }: CalendarProps) {
  const hasTopRow = showClearButton || showSwitch;
  return type === 'day' ? 400 + (hasTopRow ? 20 : 0) : 250 + (hasTopRow ? 40 : 0);
}

const units: { key: Unit; name: string }[] = [
  { key: 'month', name: '月' },
  { key: 'year', name: '年' },
];

function limitsOf(type: Unit, props: CalendarProps): Limits {
  if (!props.showSwitch || type === 'day') return { min: props.min, max: props.max };
  return type === 'month'
    ? { min: props.monthMin, max: props.monthMax }
    : { min: props.yearMin, max: props.yearMax };
}

/** The date itself, or the nearest allowed one. */
function allowedDate(date: Dayjs, { min, max }: Limits): Dayjs {
  const [first, last] = [toDate(min), toDate(max)];
  if (first?.isAfter(date)) return first;
  return last?.isBefore(date) ? last : date;
}

export function Calendar(props: Props) {
  const { defaultDate, showSwitch, showClearButton, onPressDay, style } = props;
  const [type, setType] = useState(props.type ?? 'day');
  const [selected, setSelected] = useState(() => toDate(defaultDate) ?? dayjs());
  // On the last days of a month, today's page may have no day that can be chosen.
  const [anchor, setAnchor] = useState(() => allowedDate(selected, limitsOf(type, props)));

  function press(date: Dayjs) {
    if (isImpatientTap()) return;
    setSelected(date);
    const choice = type === 'year' ? date.year() : date;
    onPressDay(showSwitch && type !== 'day' ? { date: choice, type } : choice);
  }

  return (
    <View style={[s.bgColor('#fff'), s.radiusTL(12), s.radiusTR(12), s.plr(8), style]}>
      <View style={[s.udr, s.uac, s.ujb, s.plr(4), s.minh(showSwitch ? 44 : 20)]}>
        {showSwitch && type !== 'day' ? (
          <ChipRow
            label="按月或按年"
            options={units}
            chosen={type}
            onPick={({ key }) => setType(key)}
          />
        ) : (
          <View />
        )}
        {showClearButton && (
          <Button style={[s.plr(8), s.h(40), s.ujc]} onPress={() => onPressDay()}>
            <Text style={[s.fSize(14), s.color(palette.accent)]}>清空</Text>
          </Button>
        )}
      </View>
      <PageTurner type={type} anchor={anchor} onTurn={setAnchor} />
      <Grid
        type={type}
        anchor={anchor}
        limits={limitsOf(type, props)}
        isSelected={date => date.isSame(selected, type)}
        onPress={press}
      />
    </View>
  );
}
