/*
 * Lists the pages for store visits, inspections, grid tasks, housing and training. Params are
 * either fixed or picked from the world, and several pages share the same store so that they show
 * matching data.
 */
import type { Line, World } from '../visitEveryPage';

/** The demo dealer's first store, as lists pass it to pages. */
const storeParams = ({ stores }: World) => {
  // The cast only quiets the type check for a missing item. With no stores in the world,
  // destructuring would throw here. The fields are then renamed to what the pages expect, such as
  // kdvCode to shopKdvCode.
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
const position = { longitude: 120.4, latitude: 36.1 };
/**
 * The first inspection with at least one failed item. Commissioner gets it as id and Rectification
 * as sourceId, so both pages deal with the same inspection.
 */
const failedInspection = ({ inspections }: World) =>
  inspections.find(inspection => inspection.failed.length)?.id;

/**
 * Newclock is opened twice, once for a store and once for a training, as its params differ between
 * the two.
 */
export default [
  ['Newclock', world => ({ shop: storeParams(world) })],
  ['Newclock', ({ trainings }) => ({ trainingId: trainings.tasks[0]?.id, trainingTitle: '培训' })],
  ['TerminalInspection', world => ({ data: storeParams(world) })],
  ['Commissioner', world => ({ id: failedInspection(world) })],
  ['PersonCharge'],
  ['NearbyStorePicker', { address: position }],
  ['Rectification', world => ({ sourceId: failedInspection(world) })],
  ['Clockin'],
  ['ClockinDetail', ({ visits }) => ({ id: visits.find(({ ended }) => ended)?.id })],
  [
    'ClockinDetailInfo',
    ({ stores }) => ({ storeCode: stores[2]?.kdvCode, storeName: stores[2]?.name }),
  ],
  ['StoreInfoCorrectWebView', world => ({ data: storeParams(world) })],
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
