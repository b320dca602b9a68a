import type { Line, World } from '../everyPage';

/** A store of the first dealer's, as lists hand it over. */
const shop = ({ stores }: World) => {
  const { id, kdvCode, name, address, longitude, latitude } = stores[0] as World['stores'][number];
  return {
    shopId: id,
    shopKdvCode: kdvCode,
    shopFullName: name,
    shAddress: address,
    longitude,
    latitude,
    isSpecialShop: '1',
  };
};
const here = { longitude: 120.4, latitude: 36.1 };
const failed = ({ inspections }: World) => inspections.find(one => one.failed.length)?.id;

export default [
  ['Newclock', world => ({ shop: shop(world) })],
  ['Newclock', ({ trainings }) => ({ trainingId: trainings.tasks[0]?.id, trainingTitle: '培训' })],
  ['TerminalInspection', world => ({ data: shop(world) })],
  ['Commissioner', world => ({ id: failed(world) })],
  ['PersonCharge'],
  ['NearbyStorePicker', { address: here }],
  ['Rectification', world => ({ sourceId: failed(world) })],
  ['Clockin'],
  ['ClockinDetail', ({ visits }) => ({ id: visits.find(({ ended }) => ended)?.id })],
  [
    'ClockinDetailInfo',
    ({ stores }) => ({ storeCode: stores[2]?.kdvCode, storeName: stores[2]?.name }),
  ],
  ['StoreInfoCorrectWebView', world => ({ data: shop(world) })],
  [
    'GridTaskDetail',
    {
      currentType: '月度',
      gridId: '370212000000',
      gridName: '崂山区网格',
      gridList: [
        { code: '370212000000', name: '崂山区网格' },
        { code: '370202000000', name: '市南区网格' },
      ],
    },
    'grid',
  ],
  ['GridTasksWebView', { url: 'http://localhost/' }, 'grid'],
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
