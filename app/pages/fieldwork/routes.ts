import type { Params } from '../../core/NavigationService';

const recordOf = ({ id }: Params) => `${id}`;

export const fieldworkRoutes = {
  Newclock: { load: () => import('./Newclock'), headerShown: false, inside: true },
  TerminalInspection: {
    load: () => import('./TerminalInspection'),
    headerShown: false,
    inside: true,
  },
  Commissioner: { load: () => import('./Commissioner'), headerShown: false },
  PersonCharge: { load: () => import('./PersonCharge'), headerShown: false },
  NearbyStorePicker: { load: () => import('./NearbyStorePicker'), headerShown: false },
  Rectification: {
    load: () => import('./Rectification'),
    headerShown: false,
    recordOf: ({ sourceId }: Params) => `${sourceId}`,
  },
  Clockin: { load: () => import('./Clockin'), headerShown: false },
  ClockinDetail: { load: () => import('./ClockinDetail'), headerShown: false, recordOf },
  ClockinDetailInfo: {
    load: () => import('./ClockinDetailInfo'),
    headerShown: false,
    recordOf: ({ storeCode }: Params) => `${storeCode}`,
  },
  StoreInfoCorrectWebView: {
    load: () => import('./StoreInfoCorrectWebView'),
    headerShown: false,
    inside: true,
  },
  GridTaskDetail: { load: () => import('./GridTaskDetail'), headerShown: false },
  GridTasksWebView: { load: () => import('./GridTasksWebView'), headerShown: false, inside: true },
  Survey: { load: () => import('./Survey'), headerShown: false },
  SurveyWebView: { load: () => import('./SurveyWebView'), headerShown: false, inside: true },
  TrainTask: { load: () => import('./TrainTask'), headerShown: false },
  TrainRecord: { load: () => import('./TrainRecord'), headerShown: false },
  TrainRecordDetail: { load: () => import('./TrainRecordDetail'), headerShown: false, recordOf },
  HousingTaskList: { load: () => import('./HousingTaskList'), headerShown: false },
  HousingClock: { load: () => import('./HousingClock'), headerShown: false, recordOf },
  HousingList: { load: () => import('./HousingList'), headerShown: false },
  HousingDetail: { load: () => import('./HousingDetail'), headerShown: false, recordOf },
};
