import type { Params } from '../../core/NavigationService';
import { page } from '../../core/router/registry';

const recordOf = ({ id }: Params) => `${id}`;

export const fieldworkRoutes = {
  Newclock: page(() => import('./Newclock'), { inside: true }),
  TerminalInspection: page(() => import('./TerminalInspection'), { inside: true }),
  Commissioner: page(() => import('./Commissioner')),
  PersonCharge: page(() => import('./PersonCharge')),
  NearbyStorePicker: page(() => import('./NearbyStorePicker')),
  Rectification: page(() => import('./Rectification'), {
    recordOf: ({ sourceId }: Params) => `${sourceId}`,
  }),
  Clockin: page(() => import('./Clockin')),
  ClockinDetail: page(() => import('./ClockinDetail'), { recordOf }),
  ClockinDetailInfo: page(() => import('./ClockinDetailInfo'), {
    recordOf: ({ storeCode }: Params) => `${storeCode}`,
  }),
  StoreInfoCorrectWebView: page(() => import('./StoreInfoCorrectWebView'), { inside: true }),
  GridTaskDetail: page(() => import('./GridTaskDetail')),
  GridTasksWebView: page(() => import('./GridTasksWebView'), { inside: true }),
  Survey: page(() => import('./Survey')),
  SurveyWebView: page(() => import('./SurveyWebView'), { inside: true }),
  TrainTask: page(() => import('./TrainTask')),
  TrainRecord: page(() => import('./TrainRecord')),
  TrainRecordDetail: page(() => import('./TrainRecordDetail'), { recordOf }),
  HousingTaskList: page(() => import('./HousingTaskList')),
  HousingClock: page(() => import('./HousingClock'), { recordOf }),
  HousingList: page(() => import('./HousingList')),
  HousingDetail: page(() => import('./HousingDetail'), { recordOf }),
};
