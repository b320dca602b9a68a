import type { Id } from '../../api/records/common';
import { page } from '../../core/router/registry';

export const fieldworkRoutes = {
  /** 巡店打卡 */
  Newclock: page<import('./Newclock').Params>(() => import('./Newclock'), { inside: true }),
  /** 终端巡检 */
  TerminalInspection: page<import('./TerminalInspection').Params>(
    () => import('./TerminalInspection'),
    { inside: true },
  ),
  /** 问题转办 */
  Commissioner: page<import('./Commissioner').Params>(() => import('./Commissioner')),
  /** 选择责任人 */
  PersonCharge: page<import('./PersonCharge').Params>(() => import('./PersonCharge')),
  /** 选择门店 */
  NearbyStorePicker: page<import('./NearbyStorePicker').Params>(
    () => import('./NearbyStorePicker'),
  ),
  /** 整改通知 */
  Rectification: page<{ sourceId: Id; read: boolean }>(() => import('./Rectification'), {
    recordOf: 'sourceId',
  }),
  /** 巡店打卡记录 */
  Clockin: page(() => import('./Clockin')),
  /** 打卡详情: one visit to a store */
  ClockinDetail: page<{ id: Id }>(() => import('./ClockinDetail'), { recordOf: 'id' }),
  /** 详情信息: all visits to one store */
  ClockinDetailInfo: page<import('./ClockinDetailInfo').Params>(
    () => import('./ClockinDetailInfo'),
    { recordOf: 'storeCode' },
  ),
  /** 门店信息纠错 */
  StoreInfoCorrectWebView: page<import('./StoreInfoCorrectWebView').Params>(
    () => import('./StoreInfoCorrectWebView'),
    { inside: true },
  ),
  /** 网格任务详情 */
  GridTaskDetail: page<import('./GridTaskDetail').Params>(() => import('./GridTaskDetail')),
  /** 详情: a task of a region's manager */
  GridTasksWebView: page<{ url: string }>(() => import('./GridTasksWebView'), { inside: true }),
  /** 调研问卷 */
  Survey: page(() => import('./Survey')),
  /** 调研问卷答题列表 */
  SurveyWebView: page<{ uri: string }>(() => import('./SurveyWebView'), { inside: true }),
  /** 培训任务 */
  TrainTask: page(() => import('./TrainTask')),
  /** 培训记录 */
  TrainRecord: page(() => import('./TrainRecord')),
  /** 培训记录详情 */
  TrainRecordDetail: page<{ id: Id }>(() => import('./TrainRecordDetail'), { recordOf: 'id' }),
  /** 小区任务列表 */
  HousingTaskList: page(() => import('./HousingTaskList')),
  /** 小区打卡 */
  HousingClock: page<{ id: Id; taskId: Id }>(() => import('./HousingClock'), { recordOf: 'id' }),
  /** 小区列表 */
  HousingList: page(() => import('./HousingList')),
  /** 小区详情 */
  HousingDetail: page<{ id: Id }>(() => import('./HousingDetail'), { recordOf: 'id' }),
};
