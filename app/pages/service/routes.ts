import type { Page } from '../../core/router/registry';

/** Installations and repairs: what is reported, what becomes of it, and how it was done. */
export const serviceRoutes = {
  ReportingAndRepairingAdd2: {
    load: () => import('./ReportingAndRepairingAdd2'),
    headerShown: false,
  },
  ReportingAndRepairingAdd: {
    load: () => import('./ReportingAndRepairingAdd'),
    headerShown: false,
  },
  SelectProduct: { load: () => import('./SelectProduct'), headerShown: false },
  ServiceWorkOrderList: { load: () => import('./ServiceWorkOrderList'), headerShown: false },
  RepairReport: { load: () => import('./RepairReport'), headerShown: false },
  EngineeringInstallReport: {
    load: () => import('./EngineeringInstallReport'),
    headerShown: false,
  },
  ServiceEvaluationList: { load: () => import('./ServiceEvaluationList'), headerShown: false },
  serviceComDetail: { load: () => import('./ServiceComDetail'), headerShown: false },
} satisfies Record<string, Page>;
