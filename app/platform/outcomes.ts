/** How the phone answers to the question for a permission. */
export const RESULTS = {
  /** The device can't do this at all. */
  UNAVAILABLE: 'unavailable',
  /** Not granted; the user may still be asked. */
  DENIED: 'denied',
  GRANTED: 'granted',
  /** Granted for some of the pictures only. */
  LIMITED: 'limited',
  /** Not granted, and only the system settings can change that. */
  BLOCKED: 'blocked',
} as const;

export type Outcome = (typeof RESULTS)[keyof typeof RESULTS];

export interface Answer {
  granted: boolean;
  canAskAgain: boolean;
  accessPrivileges?: string;
}

export function outcome({ granted, canAskAgain, accessPrivileges }: Answer): Outcome {
  if (granted) return accessPrivileges === 'limited' ? RESULTS.LIMITED : RESULTS.GRANTED;
  return canAskAgain ? RESULTS.DENIED : RESULTS.BLOCKED;
}
