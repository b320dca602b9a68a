import dayjs, { type Dayjs } from 'dayjs';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Mask } from '../../core/popups/Mask';
import { open } from '../../core/popups/open';
import { Calendar, sheetHeight } from './Calendar';
import { type DateInput, type Limits, toDate, type Unit } from './dates';
import { type DateSpan, type RangeQuestion, RangeSheet } from './RangeSheet';

interface Question extends Limits {
  value?: DateInput | null;
  type?: Unit;
  title?: string;
}

const sheetStyle = [s.radiusTL(12), s.radiusTR(12), s.uof];

/** `const day = await pickDate({ value })`: undefined if the user closes the calendar. */
export const pickDate = ({ value, title = '选择日期', type = 'day', ...limits }: Question = {}) =>
  open<Dayjs>(answer => (
    <Mask visible popup maskClosable title={title} style={sheetStyle} onClose={() => answer()}>
      <Calendar
        {...limits}
        type={type}
        defaultDate={value}
        style={s.h(sheetHeight({ type }))}
        onPressDay={(date: Dayjs | number) =>
          answer(typeof date === 'number' ? dayjs(`${date}-01-01`) : date)
        }
      />
    </Mask>
  ));

export const pickMonthOrYear = ({ value, type, max }: Question) =>
  open<{ date: Dayjs; type: Unit }>(answer => (
    <Mask visible popup maskClosable title="选择日期" style={sheetStyle} onClose={() => answer()}>
      <Calendar
        showSwitch
        type={type}
        defaultDate={value}
        monthMax={max ?? undefined}
        yearMax={max ?? undefined}
        style={s.h(sheetHeight({ type, showSwitch: true }))}
        onPressDay={choice => {
          if (typeof choice === 'object' && 'type' in choice)
            answer({ type: choice.type, date: toDate(choice.date) as Dayjs });
        }}
      />
    </Mask>
  ));

/** Resolves with the first and the last day, or undefined if the user closes the sheet. */
export const pickRange = (question: RangeQuestion = {}) =>
  open<DateSpan>(answer => (
    <Mask
      visible
      popup
      maskClosable
      title={question.title}
      style={sheetStyle}
      onClose={() => answer()}
    >
      <RangeSheet {...question} onClose={() => answer()} onPick={answer} />
    </Mask>
  ));
