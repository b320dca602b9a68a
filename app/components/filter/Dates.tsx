/*
 * Renders the date fields of a filter: two days, a single month, or two days with predefined
 * ranges above them. Each date is shown by a `DayBox`, which opens the calendar and reports the
 * picked date. The result goes to `form.change` as a patch of `start` or `end`, and the new date
 * appears once the form passes the changed field back. Nothing is stored here.
 */
import type { Dayjs } from 'dayjs';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { CalendarModal } from '../calendar/CalendarModal';
import { type DateInput, type Limits, toDate } from '../calendar/dates';
import { Chips } from './Chips';
import { datePresets, isPicked } from './fieldState';
import { Block, type FilterBlockProps, FilterHead, Label } from './parts';

interface DayProps extends Limits {
  value?: DateInput;
  type?: 'day' | 'month';
  placeholder?: string;
  label: string;
  onChange: (date?: Dayjs) => void;
}

/**
 * `limits` collects the remaining props, such as `min` and `max`, and hands them to the calendar.
 * Without a date, `text` is undefined, so the placeholder appears in grey.
 */
const DayBox = ({ value, type = 'day', placeholder, label, onChange, ...limits }: DayProps) => {
  const date = toDate(value);
  const text = date?.format(type === 'day' ? 'YYYY-MM-DD' : 'YYYY-MM');
  return (
    <CalendarModal
      {...limits}
      type={type}
      defaultDate={date}
      label={label}
      text={text}
      onChange={onChange}
      style={[s.uf1, s.h(40), s.radiusA(6), s.bgColor('#F7F7F7'), s.uac, s.ujc]}
    >
      <Text style={[s.fSize(13), s.color(date ? palette.ink : '#AAAAAA')]}>
        {text ?? placeholder}
      </Text>
    </CalendarModal>
  );
};

/**
 * `from` and `to` serve as placeholders and as part of the labels. `max` limits only the last day;
 * the first day is limited by the chosen last day.
 */
interface SidesProps extends FilterBlockProps {
  from?: string;
  to?: string;
  max?: DateInput;
}

/** The first and the last day, in this order. */
const DateFields = ({ field, form, from, to, max }: SidesProps) => (
  <View style={[s.udr, s.uac]}>
    <DayBox
      label={`${field.name}，${from || '开始日期'}`}
      value={field.start}
      max={field.end}
      placeholder={from}
      onChange={start => form.change(field, { start })}
    />
    <Text style={[s.mlr(8), s.color('#AAAAAA')]}>-</Text>
    <DayBox
      label={`${field.name}，${to || '结束日期'}`}
      value={field.end}
      min={field.start}
      max={max}
      placeholder={to}
      onChange={end => form.change(field, { end })}
    />
  </View>
);

export const DateRange = ({ field, form }: FilterBlockProps) => (
  <Block>
    <Label field={field} form={form} />
    <DateFields field={field} form={form} from={field.startPlaceholder} to={field.endPlaceholder} />
  </Block>
);

/**
 * The month is kept in `start`. `end` is only read here, as the upper limit.
 */
export const Month = ({ field, form }: FilterBlockProps) => (
  <Block>
    <Label field={field} form={form} />
    <View style={s.udr}>
      <DayBox
        type="month"
        label={field.name}
        value={field.start}
        max={field.end}
        placeholder={field.startPlaceholder}
        onChange={start => form.change(field, { start })}
      />
    </View>
  </Block>
);

/** Predefined ranges above the two days. */
export function OrderDate({ field, form }: FilterBlockProps) {
  // Only missing `data` brings in the default ranges. An empty array is kept and means no ranges,
  // which also hides the arrow.
  const ranges = field.data ?? datePresets();
  // The current range is worked out from the field's dates on each render instead of being
  // remembered. If several ranges match, the first one counts. The chips compare by identity,
  // which works because this range and the options come from the same `ranges` array.
  const currentRange = ranges.find(range => isPicked(field, range));
  return (
    <Block>
      <FilterHead field={field} form={form} chosen={currentRange?.name} arrow={ranges.length > 0} />
      {field.open && (
        <Chips
          role="radio"
          perRow={3}
          options={ranges}
          isChosen={range => range === currentRange}
          onPress={({ start, end }) =>
            form.change(field, { start: start as DateInput, end: end as DateInput })
          }
          look={form.look}
        />
      )}
      <View style={s.mt(4)}>
        <DateFields field={field} form={form} from="开始日期" to="结束日期" max={field.maxEnd} />
      </View>
    </Block>
  );
}
