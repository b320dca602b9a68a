import { page, refuse, terminal, terminalAnswer } from '../kit';
import type { World } from '../world';
import type { Account } from '../world/accounts';
import { trainingsGiven, trainingsIn } from '../world/training';

/** A month's training tasks, with the dealer's progress. */
const tasksOf = (world: World, account: Account, month: string) =>
  trainingsIn(world, month).map(({ id, title, type, requiredTimes }) => {
    const times = trainingsGiven(world, account.customerId, id).length;
    return { id, title, type, totalField: requiredTimes, times, effTimes: times, num: times + 1 };
  });

/** Converts "2026-3-1" to "2026-03-01". */
const dayOf = (date = '') =>
  date
    .split('-')
    .map(part => part.padStart(2, '0'))
    .join('-');

export const trainingFamily = terminal({
  getTrainOverviewMonth: ({ world, account, fields }) => {
    const tasks = tasksOf(world, account, fields.month);
    const totalField = tasks.reduce((sum, task) => sum + task.totalField, 0);
    const finishNum = tasks.reduce((sum, { times }) => sum + times, 0);
    const finishRatio = Math.min(100, Math.round((100 * finishNum) / (totalField || 1)));
    return terminalAnswer({ totalField, finishNum, finishRatio });
  },
  getTrainingTaskListV1: ({ world, account, fields }) =>
    terminalAnswer(page(tasksOf(world, account, fields.months), fields).list),
  getTrainingTaskListV3: ({ world, account, fields }) =>
    terminalAnswer(tasksOf(world, account, fields.months)),
  getTrainingRecordAppQvz: ({ world, account, fields }) => {
    const [from, to] = [dayOf(fields.startTime), dayOf(fields.endTime)];
    const rows = world.trainings.held.filter(
      ({ customerId, by, title, beginTime }) =>
        customerId === account.customerId &&
        (`${fields.isSelf}` !== '1' || by === account.userName) &&
        title.includes(fields.title ?? '') &&
        beginTime.slice(0, 10) >= from &&
        beginTime.slice(0, 10) <= to,
    );
    const { list, totalPage: totalPages } = page(rows, fields);
    return terminalAnswer({
      totalPages,
      list: list.map(({ id, title, beginTime, address: submitAddress }) => ({
        id,
        title,
        trainingDate: beginTime.slice(0, 10),
        submitAddress,
      })),
    });
  },
  getTrainingRecordDeailsApp: ({ world, fields }) => {
    const training = world.trainings.held.find(({ id }) => `${id}` === `${fields.id}`);
    if (!training) return refuse('培训记录不存在');
    const { by, title, taskId, beginTime, endTime, address, people, photos } = training;
    const type = world.trainings.tasks.find(({ id }) => id === taskId)?.type;
    const record = {
      trainerName: by,
      title,
      type,
      trainingDate: beginTime.slice(0, 10),
      beginTime,
      endTime,
      trainingObject: '门店导购',
      peopleNum: people,
      submitAddress: address,
      IMG1: photos[0],
      IMG2: photos[1],
      IMG3: photos[2],
    };
    return terminalAnswer([record]);
  },
});
