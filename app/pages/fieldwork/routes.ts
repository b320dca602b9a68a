import type { Id } from '../../api/records/common';
import { page } from '../../core/router/registry';

export const fieldworkRoutes = {
  Newclock: page<import('./Newclock').Params>(() => import('./Newclock'), { inside: true }),
  TerminalInspection: page<import('./TerminalInspection').Params>(
    () => import('./TerminalInspection'),
    { inside: true },
  ),
  Commissioner: page<import('./Commissioner').Params>(() => import('./Commissioner')),
  PersonCharge: page<import('./PersonCharge').Params>(() => import('./PersonCharge')),
  NearbyStorePicker: page<import('./NearbyStorePicker').Params>(
    () => import('./NearbyStorePicker'),
  ),
  Rectification: page<{ sourceId: Id; read: boolean }>(() => import('./Rectification'), {
    recordOf: 'sourceId',
  }),
  Clockin: page(() => import('./Clockin')),
  ClockinDetail: page<{ id: Id }>(() => import('./ClockinDetail'), { recordOf: 'id' }),
  ClockinDetailInfo: page<import('./ClockinDetailInfo').Params>(
    () => import('./ClockinDetailInfo'),
    { recordOf: 'storeCode' },
  ),
  StoreInfoCorrectWebView: page<import('./StoreInfoCorrectWebView').Params>(
    () => import('./StoreInfoCorrectWebView'),
    { inside: true },
  ),
  GridTaskDetail: page<import('./GridTaskDetail').Params>(() => import('./GridTaskDetail')),
  GridTasksWebView: page<{ url: string }>(() => import('./GridTasksWebView'), { inside: true }),
  Survey: page(() => import('./Survey')),
  SurveyWebView: page<{ uri: string }>(() => import('./SurveyWebView'), { inside: true }),
  TrainTask: page(() => import('./TrainTask')),
  TrainRecord: page(() => import('./TrainRecord')),
  TrainRecordDetail: page<{ id: Id }>(() => import('./TrainRecordDetail'), { recordOf: 'id' }),
  HousingTaskList: page(() => import('./HousingTaskList')),
  HousingClock: page<{ id: Id; taskId: Id }>(() => import('./HousingClock'), { recordOf: 'id' }),
  HousingList: page(() => import('./HousingList')),
  HousingDetail: page<{ id: Id }>(() => import('./HousingDetail'), { recordOf: 'id' }),
};
