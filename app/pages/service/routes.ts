import { page } from '../../core/router/registry';

export const serviceRoutes = {
  /** 报装报修: several products */
  ReportingAndRepairingAdd2: page<import('../../ComponentLibrary').ReportParams>(
    () => import('./ReportingAndRepairingAdd2'),
    { inside: true },
  ),
  /** 报装报修: one product */
  ReportingAndRepairingAdd: page<import('./ReportingAndRepairingAdd').Params>(
    () => import('./ReportingAndRepairingAdd'),
    { inside: 'params' },
  ),
  /** 选择产品 */
  SelectProduct: page<import('./SelectProduct').Params>(() => import('./SelectProduct')),
  /** 服务工单 */
  ServiceWorkOrderList: page<import('./ServiceWorkOrderList').Params>(
    () => import('./ServiceWorkOrderList'),
  ),
  /** 样机报修 */
  RepairReport: page<import('./RepairReport').Params>(() => import('./RepairReport'), {
    inside: true,
  }),
  /** 工程报装 */
  EngineeringInstallReport: page(() => import('./EngineeringInstallReport')),
  /** 服务评价: the service providers */
  ServiceEvaluationList: page(() => import('./ServiceEvaluationList')),
  /** 服务评价: one service provider, whose name is the title */
  serviceComDetail: page<import('./ServiceComDetail').Params>(() => import('./ServiceComDetail'), {
    inside: true,
  }),
};
