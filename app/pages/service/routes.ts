import { page } from '../../core/router/registry';

/** Requests for installations and repairs, and the evaluation of service providers. */
export const serviceRoutes = {
  ReportingAndRepairingAdd2: page<import('../../ComponentLibrary').ReportParams>(
    () => import('./ReportingAndRepairingAdd2'),
    { inside: true },
  ),
  ReportingAndRepairingAdd: page<import('./ReportingAndRepairingAdd').Params>(
    () => import('./ReportingAndRepairingAdd'),
    { inside: 'params' },
  ),
  SelectProduct: page<import('./SelectProduct').Params>(() => import('./SelectProduct')),
  ServiceWorkOrderList: page<import('./ServiceWorkOrderList').Params>(
    () => import('./ServiceWorkOrderList'),
  ),
  RepairReport: page<import('./RepairReport').Params>(() => import('./RepairReport'), {
    inside: true,
  }),
  EngineeringInstallReport: page(() => import('./EngineeringInstallReport')),
  ServiceEvaluationList: page(() => import('./ServiceEvaluationList')),
  serviceComDetail: page<import('./ServiceComDetail').Params>(() => import('./ServiceComDetail'), {
    inside: true,
  }),
};
