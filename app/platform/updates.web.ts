import type { WaitingUpdate } from './updates';

/** Browsers always load the newest build. */
export const updates = {
  check: async (_deploymentKey: string): Promise<WaitingUpdate | undefined> => undefined,
  install: async (_onProgress?: (part: number) => void): Promise<void> => {},
  restart: async (): Promise<void> => globalThis.location.reload(),
  label: undefined as string | undefined,
};
