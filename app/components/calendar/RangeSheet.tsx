import dayjs, { type Dayjs } from 'dayjs';
import { useState } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { Toast } from '../../core/kit';
import { palette } from '../../core/palette';
import { PopupHeader } from '../../core/popups/PopupHeader';
import { ChipRow } from '../screen/form/ChipRow';
import { Pill } from '../screen/Pill';
import { type DateInput, type Limits, toDate } from './dates';
import { Grid } from './Grid';
import { PageTurner } from './PageTurner';

export interface DateSpan {
  start: Dayjs;
  end: Dayjs;
}

/** A range with a name, such as "本月". */
interface NamedSpan extends DateSpan {
  name: string;
}

export interface RangeQuestion extends Limits {
  title?: string;
  start?: DateInput;
  end?: DateInput;
  /** Shown above the calendar, and chosen with one tap. */
  named?: NamedSpan[];
  /** Returns why a range can't be chosen. The reason is shown, and the sheet stays open. */
  refuse?: (span: DateSpan) => string | undefined;
}

/** The first tap starts a range, the second ends it. The earlier day becomes the start. */
function extendRange({ start, end }: Partial<DateSpan>, day: Dayjs): Partial<DateSpan> {
  if (!start || end) return { start: day };
  return day.isBefore(start, 'day') ? { start: day, end: start } : { start, end: day };
}

interface Props extends RangeQuestion {
  onClose: () => void;
  onPick: (span: DateSpan) => void;
}

/** A sheet for choosing the first and the last day. */
export function RangeSheet({ title = '选择日期', onClose, onPick, ...question }: Props) {
  const [span, setSpan] = useState<Partial<DateSpan>>({
    start: toDate(question.start),
    end: toDate(question.end),
  });
  const { start, end } = span;
  const { named = [], refuse } = question;
  const [anchor, setAnchor] = useState(end ?? start ?? dayjs());
  const dayText = (date?: Dayjs) => date?.format('YYYY-MM-DD') ?? '请选择';
  const isChosen = (range: DateSpan) =>
    !!start?.isSame(range.start, 'day') && !!end?.isSame(range.end, 'day');

  function choose(range: DateSpan) {
    const reason = refuse?.(range);
    if (reason) Toast.info(reason);
    else onPick(range);
  }
  return (
    <View style={[s.plr(8), s.pb(12)]}>
      <PopupHeader title={title} onClose={onClose} />
      {named.length > 0 && (
        <View style={[s.plr(8), s.pb(4)]}>
          <ChipRow
            label={title}
            options={named.map(item => ({ ...item, key: item.name }))}
            chosen={named.find(isChosen)?.name}
            onPick={choose}
          />
        </View>
      )}
      <PageTurner type="day" anchor={anchor} onTurn={setAnchor} />
      <View style={s.minh(300)}>
        <Grid
          type="day"
          anchor={anchor}
          limits={question}
          isSelected={date => [start, end].some(bound => bound?.isSame(date, 'day'))}
          isBetween={date => !!end && date.isAfter(start) && date.isBefore(end)}
          onPress={day => setSpan(extendRange(span, day))}
        />
      </View>
      <View style={[s.udr, s.uac, s.plr(12), s.mt(8)]}>
        <Text style={[s.uf1, s.fSize(14), s.color(palette.ink)]}>
          {dayText(start)} 至 {dayText(end)}
        </Text>
        <Pill
          label="确定"
          disabled={!start || !end}
          onPress={() => start && end && choose({ start, end })}
          style={[s.h(40), s.plr(28)]}
        />
      </View>
    </View>
  );
}
