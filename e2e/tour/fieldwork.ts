import type { Line } from '../tour.journey';

export default [
  ['HousingTaskList'],
  ['HousingClock', { id: 8101, taskId: 8201 }],
  ['HousingList'],
  ['HousingDetail', { id: 8101 }],
  ['Survey'],
  ['SurveyWebView', { uri: 'http://localhost/' }],
  ['TrainTask'],
  ['TrainRecord'],
  ['TrainRecordDetail', ({ trainings }) => ({ id: trainings.held[0]?.id })],
] satisfies Line[];
