export const fieldworkRoutes = {
  HousingTaskList: { load: () => import('./HousingTaskList'), headerShown: false },
  HousingClock: { load: () => import('./HousingClock'), headerShown: false },
  HousingList: { load: () => import('./HousingList'), headerShown: false },
  HousingDetail: { load: () => import('./HousingDetail'), headerShown: false },
  Survey: { load: () => import('./Survey'), headerShown: false },
  SurveyWebView: { load: () => import('./SurveyWebView'), headerShown: false, inside: true },
  TrainTask: { load: () => import('./TrainTask'), headerShown: false },
  TrainRecord: { load: () => import('./TrainRecord'), headerShown: false },
  TrainRecordDetail: { load: () => import('./TrainRecordDetail'), headerShown: false },
};
