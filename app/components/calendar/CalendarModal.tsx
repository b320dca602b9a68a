import { type ReactNode, useRef, useState } from 'react';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { accessibleName } from '../../core/controls/accessibleName';
import { Button } from '../../core/controls/Button';
import { Modal } from '../../core/kit';
import { Calendar, type CalendarChoice, type CalendarProps, sheetHeight } from './Calendar';
import type { DateInput } from './dates';

interface Props extends CalendarProps {
  defaultValue?: DateInput | null;
  /** False or 0 disables the trigger. */
  canEdit?: boolean | number;
  onChange?(choice?: CalendarChoice): void;
  /** The trigger's name and value for screen readers. */
  label?: string;
  text?: string;
  /** The trigger. */
  children?: ReactNode;
}

/** Opens a calendar when its content is pressed. */
export function CalendarModal(props: Props) {
  const { defaultDate, defaultValue, canEdit, onChange, style, label, text, children, ...rest } =
    props;
  const [visible, setVisible] = useState(false);
  const lastDate = useRef<DateInput>(undefined);
  lastDate.current = defaultDate || defaultValue || lastDate.current;
  const close = () => setVisible(false);

  function choose(choice?: CalendarChoice) {
    close();
    onChange?.(choice);
  }

  return (
    <>
      <Button
        {...accessibleName(label, text)}
        disabled={canEdit !== undefined && Number(canEdit) === 0}
        style={style}
        onPress={() => setVisible(true)}
      >
        {children}
      </Button>
      <Modal visible={visible} popup maskClosable onClose={close}>
        <Calendar
          {...rest}
          defaultDate={lastDate.current}
          style={s.h(sheetHeight(rest))}
          onPressDay={choose}
        />
      </Modal>
    </>
  );
}
