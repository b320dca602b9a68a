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
} satisfies Record<string, Page>;
