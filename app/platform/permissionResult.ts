/** The possible answers to a request for a permission. */
export const RESULTS = {
  /** The device can't do this at all. */
  UNAVAILABLE: 'unavailable',
  /** Not granted; the user may still be asked. */
  DENIED: 'denied',
  /** Also if the user has allowed access to only some pictures. */
  GRANTED: 'granted',
  /** Not granted, and only the system settings can change that. */
  BLOCKED: 'blocked',
} as const;

export type PermissionResult = (typeof RESULTS)[keyof typeof RESULTS];

export interface PermissionAnswer {
  granted: boolean;
  canAskAgain: boolean;
}

export function permissionResult({ granted, canAskAgain }: PermissionAnswer): PermissionResult {
  if (granted) return RESULTS.GRANTED;
  return canAskAgain ? RESULTS.DENIED : RESULTS.BLOCKED;
}
