/*
 * Tries the date pickers in two ways: functions that open a picker and resolve to the answer, and
 * components placed in the page. `Pickers` writes its answers into one line of text, so the latest
 * replaces the one before. The calendars below it ignore presses and only show their limits and
 * units.
 */
import { useState } from 'react';
import {
  Calendar,
  CalendarModal,
  Link,
  palette,
  pickDate,
  pickMonthOrYear,
  pickRange,
  AtomicStyles as s,
  Text,
} from '../../../ComponentLibrary';
import { DatePicker } from '../../../library';
import { Section } from './Section';

function Pickers() {
  const [answer, setAnswer] = useState('');
  const [visible, setVisible] = useState(false);
  // A picker that resolves to nothing gives the text for no choice. Months and years are also
  // written as full dates here, which shows the day that the picker fills in.
  const ask = async (type: 'day' | 'month' | 'year') =>
    setAnswer((await pickDate({ type }))?.format('YYYY-MM-DD') ?? '没有选择');
  const askEither = async () => {
    // The answer carries its own type, because the user may switch from month to year. The format
    // must follow that type, not the one asked for: '2024' for a year, '2024-05' for a month.
    const result = await pickMonthOrYear({ type: 'month', max: new Date() });
    setAnswer(result?.date.format(result.type === 'year' ? 'YYYY' : 'YYYY-MM') ?? '没有选择');
  };
  const askRange = async () => {
    // The limit is made at each press, so it is the current time even if the page stays open
    // overnight.
    const range = await pickRange({ max: new Date() });
    setAnswer(
      range ? `${range.start.format('M月D日')} 至 ${range.end.format('M月D日')}` : '没有选择',
    );
  };
  return (
    <>
      <Text>{answer || '请选择'}</Text>
      <Link label="选择一天" onPress={() => ask('day')} />
      <Link label="选择月份" onPress={() => ask('month')} />
      <Link label="选择年份" onPress={() => ask('year')} />
      <Link label="选择月份或年份" onPress={askEither} />
      <Link label="选择一段日期" onPress={askRange} />
      <Link label="账单月份" onPress={() => setVisible(true)} />
      <DatePicker
        visible={visible}
        onCancel={() => setVisible(false)}
        onComfig={month => {
          // `visible` belongs to this component, so the picker stays open unless it is closed
          // here. The month is shown just as the picker gives it.
          setVisible(false);
          setAnswer(month);
        }}
      />
      <CalendarModal canEdit={false} style={[s.h(40), s.ujc]}>
        <Text style={s.color(palette.idle)}>不可修改：2024-05-17</Text>
      </CalendarModal>
    </>
  );
}

/**
 * The first calendar starts on 17 May, inside its limits of 10 and 20 May, so days on both sides
 * of the range can be seen.
 */
export const Dates = () => (
  <>
    <Section title="pickDate, pickMonthOrYear, pickRange, DatePicker">
      <Pickers />
    </Section>
    <Section title="Calendar: days with limits, months, years">
      <Calendar
        defaultDate="2024-05-17"
        min="2024-05-10"
        max="2024-05-20"
        showClearButton
        onPressDay={() => {}}
      />
      <Calendar
        showSwitch
        type="month"
        defaultDate="2024-05"
        monthMax="2024-08"
        onPressDay={() => {}}
      />
      <Calendar type="year" defaultDate="2024" max="2026" onPressDay={() => {}} />
    </Section>
  </>
);
