import dayjs from 'dayjs';
import { day, stamp, time } from '../dates';
import { image, text } from '../picture';
import { remember, type World } from './';
import type { Account } from './accounts';

/** A training that dealers have to give in a month. */
interface Training {
  id: number;
  /** "2026-03" */
  month: string;
  title: string;
  type: string;
  /** How often each dealer has to give it. */
  wanted: number;
}

/** A training that was given; it is reported when the trainer leaves the store. */
interface Held {
  id: number;
  taskId: number;
  customerId: number;
  by: string;
  title: string;
  beginTime: string;
  endTime: string;
  address: string;
  people: number;
  photos: string[];
}

declare module './' {
  interface World {
    trainings: { tasks: Training[]; held: Held[] };
  }
}

const subjects: [title: string, type: string, wanted: number][] = [
  ['新品卖点培训', '产品', 4],
  ['冰箱陈列标准', '陈列', 2],
  ['以旧换新政策解读', '政策', 1],
];

const photo = (name: string) => image(300, 300, '#cfe5e4', text(name, 32, '#3c6664'));

remember('trainings', world => {
  const tasks = Array.from({ length: 12 }, (_, at) => {
    const month = dayjs().startOf('year').add(at, 'month').format('YYYY-MM');
    return subjects.map(([title, type, wanted]) => ({
      id: world.nextId(),
      month,
      title,
      type,
      wanted,
    }));
  }).flat();
  const held = tasks
    .filter(({ month }) => month <= day().slice(0, 7))
    .flatMap(({ id: taskId, month, title }, at) => {
      // Of this month's trainings only the first has been given yet.
      const from = dayjs(`${month}-01`).add(9 + (at % 9), 'hour');
      if (at % 3 && month === day().slice(0, 7)) return [];
      return {
        id: world.nextId(),
        taskId,
        customerId: 501,
        by: '周海',
        title,
        beginTime: stamp(from),
        endTime: stamp(from.add(95, 'minute')),
        address: '山东省青岛市崂山区中韩街道云岭路18号',
        people: 6 + (at % 5),
        photos: [photo('培训现场'), photo('签到表')],
      };
    })
    .reverse();
  return { tasks, held };
});

export const trainingsIn = (world: World, month: string) =>
  world.trainings.tasks.filter(task => task.month === month);

export const heldFor = (world: World, customerId: number, taskId: number) =>
  world.trainings.held.filter(one => one.customerId === customerId && one.taskId === taskId);

type Report = Pick<Held, 'taskId' | 'beginTime' | 'address' | 'people' | 'photos'>;

/** Records a training of a store's staff. */
export function hold(world: World, { customerId, userName: by }: Account, report: Report) {
  const title = world.trainings.tasks.find(({ id }) => id === report.taskId)?.title ?? '';
  const held = { id: world.nextId(), customerId, by, title, endTime: time(world), ...report };
  world.trainings.held.unshift(held);
  return held;
}
