/*
 * Seeds a year's plan of trainings for dealers and the record of those already given, and adds new
 * records to it. Tasks and records are separate lists, linked by the task's id. The list of given
 * trainings runs from newest to oldest: the seeds are reversed for it, and recordTraining adds to
 * the front.
 */
import dayjs from 'dayjs';
import { day, stamp, timeIn } from '../dates';
import { image, text } from '../picture';
import { addToWorld, type World } from './';
import type { Account } from './accounts';

/** A training that dealers have to give in a month. */
interface Training {
  id: number;
  /** For example "2026-03". */
  month: string;
  title: string;
  type: string;
  requiredTimes: number;
}

/** A training that was given. It is recorded when the trainer leaves the store. */
interface GivenTraining {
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
    trainings: { tasks: Training[]; held: GivenTraining[] };
  }
}

const subjects: [title: string, type: string, requiredTimes: number][] = [
  ['新品卖点培训', '产品', 4],
  ['冰箱陈列标准', '陈列', 2],
  ['以旧换新政策解读', '政策', 1],
];

const photo = (name: string) => image(300, 300, '#cfe5e4', text(name, 32, '#3c6664'));

addToWorld('trainings', world => {
  const tasks = Array.from({ length: 12 }, (_, index) => {
    const month = dayjs().startOf('year').add(index, 'month').format('YYYY-MM');
    return subjects.map(([title, type, requiredTimes]) => ({
      id: world.nextId(),
      month,
      title,
      type,
      requiredTimes,
    }));
  }).flat();
  // Months are compared as text, which works because "YYYY-MM" has a fixed width: "2026-03" <=
  // "2026-11".
  const given = tasks
    .filter(({ month }) => month <= day().slice(0, 7))
    .flatMap(({ id: taskId, month, title }, index) => {
      // Of this month's trainings, only the first was given already.
      const from = dayjs(`${month}-01`).add(9 + (index % 9), 'hour');
      // The tasks come in groups of three per month, so index % 3 is 0 for the first subject of a
      // month. An empty array makes flatMap drop the others. Changing the number of subjects means
      // changing this 3 too.
      if (index % 3 && month === day().slice(0, 7)) return [];
      return {
        id: world.nextId(),
        taskId,
        customerId: 501,
        by: '周海',
        title,
        beginTime: stamp(from),
        endTime: stamp(from.add(95, 'minute')),
        address: '山东省青岛市崂山区中韩街道云岭路18号',
        people: 6 + (index % 5),
        photos: [photo('培训现场'), photo('签到表')],
      };
    })
    .reverse();
  return { tasks, held: given };
});

export const trainingsIn = (world: World, month: string) =>
  world.trainings.tasks.filter(task => task.month === month);

export const trainingsGiven = (world: World, customerId: number, taskId: number) =>
  world.trainings.held.filter(
    training => training.customerId === customerId && training.taskId === taskId,
  );

type Report = Pick<GivenTraining, 'taskId' | 'beginTime' | 'address' | 'people' | 'photos'>;

export function recordTraining(
  world: World,
  { customerId, userName: by }: Account,
  report: Report,
) {
  const title = world.trainings.tasks.find(({ id }) => id === report.taskId)?.title ?? '';
  // The end is the moment of recording, while the beginning comes from the report. A task id that
  // isn't in the plan still gives a record, with an empty title.
  const training = { id: world.nextId(), customerId, by, title, endTime: timeIn(world), ...report };
  world.trainings.held.unshift(training);
  return training;
}
