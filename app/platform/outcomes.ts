/** The possible answers to a request for a permission. */
export const RESULTS = {
  /** The device can't do this at all. */
  UNAVAILABLE: 'unavailable',
  /** Not granted; the user may still be asked. */
  DENIED: 'denied',
  /** Also when some of the pictures only are granted. */
  GRANTED: 'granted',
  /** Not granted, and only the system settings can change that. */
  BLOCKED: 'blocked',
} as const;

export type Outcome = (typeof RESULTS)[keyof typeof RESULTS];

export interface PermissionAnswer {
  granted: boolean;
  canAskAgain: boolean;
}

export function permissionOutcome({ granted, canAskAgain }: PermissionAnswer): Outcome {
  if (granted) return RESULTS.GRANTED;
  return canAskAgain ? RESULTS.DENIED : RESULTS.BLOCKED;
}
