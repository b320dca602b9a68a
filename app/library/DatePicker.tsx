/*
 * Lets the user pick a month from a column of years and a column of months. Both columns edit one
 * "YYYY-MM" text, which also feeds the dialog's title. Confirming compares that text with the
 * current month and either reports it or shows a notice.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { FlatList, View } from 'react-native';
import { type DateInput, toDate } from '../components/calendar/dates';
import { AtomicStyles as s } from '../core/AtomicStyles';
import { Button } from '../core/controls/Button';
import { Text } from '../core/controls/Text';
import { palette } from '../core/palette';
import { DialogBox } from '../core/popups/DialogBox';
import { notice } from '../core/popups/dialogs';
import { Mask } from '../core/popups/Mask';

interface Props {
  visible: boolean;
  /** The current value. */
  dataObj?: DateInput;
  /** Gets the month as "YYYY-MM". */
  onComfig: (month: string) => void;
  onCancel: () => void;
  onRequestClose?: () => void;
}

/**
 * The list computes its row offsets from this number, so it must equal the height of the buttons
 * in `renderItem`.
 */
const rowHeight = s.h(40).height;
const visibleRows = 4;

/**
 * The leading zero is needed both to match the month cut from the choice and to compare choices as
 * text.
 */
const months = Array.from({ length: 12 }, (_, index) => String(index + 1).padStart(2, '0'));
/**
 * Ten earlier years and the current one, for example 2016 to 2026. As a function it follows the
 * clock at each render.
 */
const years = () => Array.from({ length: 11 }, (_, index) => String(dayjs().year() - 10 + index));

interface ColumnProps {
  label: string;
  unit: string;
  values: string[];
  value: string;
  onPick: (value: string) => void;
}

/**
 * Opens with one row above the selected one, but not past the last full view. Of 12 months, "05"
 * has index 4 and starts at row 3; "12" would start at 10 and is held at 8. A value that isn't in
 * the list starts at 0.
 */
const Column = ({ label, unit, values, value, onPick }: ColumnProps) => (
  <FlatList
    accessibilityLabel={label}
    data={values}
    extraData={value}
    keyExtractor={item => item}
    getItemLayout={(_, index) => ({ length: rowHeight, offset: rowHeight * index, index })}
    initialScrollIndex={Math.max(
      0,
      Math.min(values.indexOf(value) - 1, values.length - visibleRows),
    )}
    showsVerticalScrollIndicator={false}
    style={[s.w(140), s.h(40 * visibleRows), { flexGrow: 0 }]}
    renderItem={({ item }) => {
      const isSelected = item === value;
      return (
        <Button
          aria-selected={isSelected}
          onPress={() => onPick(item)}
          style={[s.h(40), s.uac, s.ujc, s.radiusA(6), isSelected && s.bgColor('#E1F6F5')]}
        >
          <Text style={[s.fSize(15), s.color(isSelected ? palette.accent : palette.ink)]}>
            {item}
            {unit}
          </Text>
        </Button>
      );
    }}
  />
);

/**
 * A dialog for choosing the current month or an earlier one.
 * @deprecated Use `pickMonthOrYear`.
 */
export function DatePicker({ visible, dataObj, onComfig, onCancel, onRequestClose }: Props) {
  // Read from `dataObj` on the first render only; later changes of the prop arrive here through
  // `cancel`.
  const [choice, setChoice] = useState(() => (toDate(dataObj) ?? dayjs()).format('YYYY-MM'));
  const [year = '', month = ''] = choice.split('-');

  function confirm() {
    // Comparing texts works because year and month have fixed widths: "2026-05" sorts before
    // "2026-06". The current month itself is accepted.
    if (choice <= dayjs().format('YYYY-MM')) return onComfig(choice);
    notice({ title: '错误提示', content: '当月没有记录，请重新选择日期', ok: '确定' });
  }
  function cancel() {
    setChoice((toDate(dataObj) ?? dayjs()).format('YYYY-MM'));
    onCancel();
  }

  return (
    <Mask visible={visible} usepopup animationType="fade" title="选择月份" onClose={onRequestClose}>
      <DialogBox
        title={`${year}年${month}月`}
        actions={[
          { label: '取消', onPress: cancel },
          { label: '确认', onPress: confirm, main: true },
        ]}
      >
        <View style={[s.udr, s.ujc, s.pb(16)]}>
          <Column
            label="请选择年份"
            unit="年"
            values={years()}
            value={year}
            onPick={newYear => setChoice(`${newYear}-${month}`)}
          />
          <Column
            label="请选择月份"
            unit="月"
            values={months}
            value={month}
            onPick={newMonth => setChoice(`${year}-${newMonth}`)}
          />
        </View>
      </DialogBox>
    </Mask>
  );
}
