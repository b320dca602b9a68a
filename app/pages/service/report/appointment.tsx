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

/** A part of a day, as the back end and the builders' system have it. */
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

/** When somebody comes. */
export interface Appointment {
  /** "2024-05-17" */
  day: string;
  slot: Slot;
}

const written = (day: string) =>
  `${dayjs(day).format('MM月DD日')}[周${'日一二三四五六'[dayjs(day).day()]}]`;

export const appointmentText = (appointment?: Appointment) => {
  if (!appointment) return '';
  const { day, slot } = appointment;
  return `${written(day)}${slot.time}(${slot.name})`;
};

/** Whether that part of the day is already over. */
export const isOver = ({ day, slot }: Appointment) =>
  !dayjs().isBefore(`${day} ${slot.time.split('-')[1]}`, 'minute');

export const tooLate = '预约服务时间不可选择过去时间';

/** A form may stay open for longer than that. */
export const hasPassed = ({ appointment }: { appointment?: Appointment }) =>
  appointment && isOver(appointment);

interface RowProps {
  on: boolean;
  onPress: () => unknown;
  children: ReactNode;
}

const Row = ({ on, onPress, children }: RowProps) => (
  <Button
    role="radio"
    aria-checked={on}
    onPress={onPress}
    style={[s.h(48), s.plr(12), s.ujc, on && s.bgColor('#ECF8F8')]}
  >
    <Text style={[s.fSize(14), s.color(on ? palette.accent : palette.ink)]}>{children}</Text>
  </Button>
);

interface Props {
  now?: Appointment;
  /** The first day on offer, counted from today. */
  from: 0 | 1;
  answer: (appointment?: Appointment) => void;
}

function AppointmentSheet({ now, from, answer }: Props) {
  const days = Array.from({ length: 30 }, (_, at) =>
    dayjs()
      .add(from + at, 'day')
      .format('YYYY-MM-DD'),
  );
  const [day, setDay] = useState(days.find(one => one === now?.day) ?? `${days[0]}`);
  // Another day keeps the part that was chosen, unless it is too late for that.
  const kept = now && !isOver({ day, slot: now.slot }) ? { day, slot: now.slot } : undefined;

  function pick(slot: Slot) {
    if (isOver({ day, slot })) throw new ShownError(tooLate);
    answer({ day, slot });
  }
  return (
    <Mask visible popup maskClosable title="预约服务时间" onClose={() => answer(kept)}>
      <PopupHeader title="预约服务时间" onClose={() => answer(kept)} />
      <View style={[s.udr, s.h(360), s.pb(20)]}>
        <ScrollView style={[s.uf1, s.bgColor(palette.panel)]}>
          {days.map(one => (
            <Row key={one} on={one === day} onPress={() => setDay(one)}>
              {written(one)}
            </Row>
          ))}
        </ScrollView>
        <View style={[{ flex: 1.4 }, s.plr(8)]}>
          {slots.map(slot => (
            <Row key={slot.id} on={slot.id === kept?.slot.id} onPress={() => pick(slot)}>
              {slot.time}（{slot.name}）
            </Row>
          ))}
        </View>
      </View>
    </Mask>
  );
}

/** When somebody should come; nothing when that stays as it is. */
export const pickAppointment = (now: Appointment | undefined, from: 0 | 1) =>
  open<Appointment>(answer => <AppointmentSheet now={now} from={from} answer={answer} />);
