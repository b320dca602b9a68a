import dayjs from 'dayjs';
import { View } from 'react-native';
import { pickDate } from '../../components/calendar/pickDate';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';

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

const kinds = [
  { type: 1, name: '月' },
  { type: 2, name: '年' },
];

/** Which month or year the figures below are of. */
export function Period(props: PeriodProps) {
  const { selectType, setSelectType, selectDate, setSelectDate, selectYear, setSelectYear } = props;
  const byMonth = selectType === 1;

  async function pick() {
    const value = dayjs(byMonth ? `${selectDate}-01` : `${selectYear}-01-01`);
    const title = byMonth ? '选择月份' : '选择年份';
    const picked = await pickDate({ value, title, type: byMonth ? 'month' : 'year', max: dayjs() });
    if (!picked) return;
    if (byMonth) setSelectDate(picked.format('YYYY-MM'));
    else setSelectYear(picked.format('YYYY'));
  }

  return (
    <View style={[s.udr, s.uac]}>
      <View
        accessibilityRole="tablist"
        style={[s.udr, s.pa(2), s.radiusA(14), s.bgColor('#F2F3F5')]}
      >
        {kinds.map(({ type, name }) => {
          const chosen = type === selectType;
          return (
            <Button
              key={type}
              role="tab"
              aria-selected={chosen}
              hitSlop={8}
              onPress={() => setSelectType(type)}
              style={[s.w(30), s.h(24), s.radiusA(12), s.uac, s.ujc, chosen && s.bgColor('#fff')]}
            >
              <Text style={[s.fSize(12), s.color(chosen ? '#00AAA6' : '#86909C')]}>{name}</Text>
            </Button>
          );
        })}
      </View>
      <Button onPress={() => void pick()} style={[s.udr, s.uac, s.h(40), s.pl(10)]}>
        <Text style={[s.mr(2), s.fSize(13), s.color('#262626')]}>
          {byMonth ? selectDate : `${selectYear}年`}
        </Text>
        <IconSvg type="xiala" width={10} height={10} newfill="#86909C" />
      </Button>
    </View>
  );
}
