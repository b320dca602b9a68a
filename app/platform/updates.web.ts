import type { WaitingUpdate } from './updates';

/** A browser always loads the newest build by itself. */
export const updates = {
  check: async (_deploymentKey: string): Promise<WaitingUpdate | undefined> => undefined,
  install: async (_onProgress?: (part: number) => void): Promise<void> => {},
  restart: async (): Promise<void> => globalThis.location.reload(),
  label: undefined as string | undefined,
};
