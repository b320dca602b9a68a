import dayjs from 'dayjs';
import { type ReactNode, useState } from 'react';
import { ScrollView, View } from 'react-native';
import {
  Button,
  Mask,
  palette,
  ShownError,
  AtomicStyles as s,
  Text,
} from '../../../ComponentLibrary';
import { open } from '../../../core/popups/open';
import { PopupHeader } from '../../../core/popups/PopupHeader';

/** A part of the day. `id` is for the back end, `siteId` for the system of building sites. */
interface Slot {
  id: number;
  siteId: number;
  name: string;
  time: string;
  key: string;
}

export const slots: Slot[] = [
  { id: 2, siteId: 14176637590, name: '上午', time: '08:30-12:30', key: '12:30:00' },
  { id: 3, siteId: 14176637589, name: '下午', time: '12:30-17:30', key: '17:30:00' },
  { id: 4, siteId: 14176637588, name: '晚上', time: '17:30-20:30', key: '20:30:00' },
  { id: 1, siteId: 14176637591, name: '全天', time: '08:30-20:30', key: '00:00:00' },
];

/** The time of a technician's visit. */
export interface Appointment {
  /** "2024-05-17" */
  day: string;
  slot: Slot;
}

const dayText = (day: string) =>
  `${dayjs(day).format('MM月DD日')}[周${'日一二三四五六'[dayjs(day).day()]}]`;

export const appointmentText = (appointment?: Appointment) => {
  if (!appointment) return '';
  const { day, slot } = appointment;
  return `${dayText(day)}${slot.time}(${slot.name})`;
};

/** Whether the appointment's part of the day is over. */
export const isOver = ({ day, slot }: Appointment) =>
  !dayjs().isBefore(`${day} ${slot.time.split('-')[1]}`, 'minute');

export const tooLateMessage = '预约服务时间不可选择过去时间';

/** Checked on submission, too, because the form may have been open for hours. */
export const hasPassed = ({ appointment }: { appointment?: Appointment }) =>
  appointment && isOver(appointment);

interface RowProps {
  isSelected: boolean;
  onPress: () => unknown;
  children: ReactNode;
}

const Row = ({ isSelected, onPress, children }: RowProps) => (
  <Button
    role="radio"
    aria-checked={isSelected}
    onPress={onPress}
    style={[s.h(48), s.plr(12), s.ujc, isSelected && s.bgColor('#ECF8F8')]}
  >
    <Text style={[s.fSize(14), s.color(isSelected ? palette.accent : palette.ink)]}>
      {children}
    </Text>
  </Button>
);

interface Props {
  current?: Appointment;
  /** The first day to choose from. 0: today, 1: tomorrow. */
  from: 0 | 1;
  answer: (appointment?: Appointment) => void;
}

function AppointmentSheet({ current, from, answer }: Props) {
  const days = Array.from({ length: 30 }, (_, index) =>
    dayjs()
      .add(from + index, 'day')
      .format('YYYY-MM-DD'),
  );
  const [day, setDay] = useState(days.find(date => date === current?.day) ?? `${days[0]}`);
  // After a change of day, the chosen part of the day stays unless it's over.
  const keptAppointment =
    current && !isOver({ day, slot: current.slot }) ? { day, slot: current.slot } : undefined;

  function pick(slot: Slot) {
    if (isOver({ day, slot })) throw new ShownError(tooLateMessage);
    answer({ day, slot });
  }
  return (
    <Mask visible popup maskClosable title="预约服务时间" onClose={() => answer(keptAppointment)}>
      <PopupHeader title="预约服务时间" onClose={() => answer(keptAppointment)} />
      <View style={[s.udr, s.h(360), s.pb(20)]}>
        <ScrollView style={[s.uf1, s.bgColor(palette.panel)]}>
          {days.map(date => (
            <Row key={date} isSelected={date === day} onPress={() => setDay(date)}>
              {dayText(date)}
            </Row>
          ))}
        </ScrollView>
        <View style={[{ flex: 1.4 }, s.plr(8)]}>
          {slots.map(slot => (
            <Row
              key={slot.id}
              isSelected={slot.id === keptAppointment?.slot.id}
              onPress={() => pick(slot)}
            >
              {slot.time}（{slot.name}）
            </Row>
          ))}
        </View>
      </View>
    </Mask>
  );
}

/** Asks for an appointment. Resolves with undefined if none was chosen. */
export const pickAppointment = (currentAppointment: Appointment | undefined, from: 0 | 1) =>
  open<Appointment>(answer => (
    <AppointmentSheet current={currentAppointment} from={from} answer={answer} />
  ));
