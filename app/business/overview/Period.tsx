import dayjs from 'dayjs';
import { View } from 'react-native';
import type { Limits } from '../../components/calendar/dates';
import { pickDate } from '../../components/calendar/pickDate';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';

export interface PeriodProps {
  /** 1: a month, 2: a year. */
  selectType: number;
  setSelectType: (type: number) => void;
  /** "2024-03" */
  selectDate: string;
  setSelectDate: (month: string) => void;
  /** "2024" */
  selectYear: string;
  setSelectYear: (year: string) => void;
}

interface Props extends PeriodProps, Limits {
  names?: [month: string, year: string];
}

/** Lets the user choose the month or year of the figures below. */
export function Period(props: Props) {
  const { selectType, setSelectType, selectDate, setSelectDate, selectYear, setSelectYear } = props;
  const { names = ['月', '年'], min, max = dayjs() } = props;
  const byMonth = selectType === 1;

  async function pick() {
    const value = dayjs(byMonth ? `${selectDate}-01` : `${selectYear}-01-01`);
    const title = byMonth ? '选择月份' : '选择年份';
    const pickedDate = await pickDate({ value, title, type: byMonth ? 'month' : 'year', min, max });
    if (!pickedDate) return;
    if (byMonth) setSelectDate(pickedDate.format('YYYY-MM'));
    else setSelectYear(pickedDate.format('YYYY'));
  }

  return (
    <View style={[s.udr, s.uac]}>
      <View
        accessibilityRole="tablist"
        style={[s.udr, s.pa(2), s.radiusA(14), s.bgColor(palette.chip)]}
      >
        {names.map((name, index) => {
          const type = index + 1;
          const isChosen = type === selectType;
          return (
            <Button
              key={type}
              role="tab"
              aria-selected={isChosen}
              hitSlop={8}
              onPress={() => setSelectType(type)}
              style={[s.plr(9), s.h(24), s.radiusA(12), s.ujc, isChosen && s.bgColor('#fff')]}
            >
              <Text style={[s.fSize(12), s.color(isChosen ? palette.accent : palette.muted)]}>
                {name}
              </Text>
            </Button>
          );
        })}
      </View>
      <Button onPress={() => void pick()} style={[s.udr, s.uac, s.h(40), s.pl(10)]}>
        <Text style={[s.mr(2), s.fSize(13), s.color(palette.ink)]}>
          {byMonth ? selectDate : `${selectYear}年`}
        </Text>
        <IconSvg type="xiala" width={10} height={10} newfill={palette.muted} />
      </Button>
    </View>
  );
}
