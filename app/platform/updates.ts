import * as Updates from 'expo-updates';

/** An update of the app's own code that the update service offers. */
export interface WaitingUpdate {
  /** A description that ends with a blank marks a silent update. */
  description?: string;
  /** The app can't be used without this update. */
  mandatory?: boolean;
  /** Already downloaded; runs from the next start on. */
  installed?: boolean;
}

/** Reads the publisher's description of an update from the two free fields of its manifest. */
function describe(manifest: unknown): WaitingUpdate {
  const { extra, metadata } = (manifest ?? {}) as Record<string, Record<string, unknown>>;
  const { description, mandatory } = { ...metadata, ...extra };
  return {
    description: description ? String(description) : undefined,
    mandatory: String(mandatory) === 'true',
    installed: Updates.latestContext.isUpdatePending,
  };
}

export const updates = {
  /** Checks for an update without downloading it. The key selects the update service's channel. */
  async check(deploymentKey: string): Promise<WaitingUpdate | undefined> {
    if (!Updates.isEnabled) return undefined;
    if (deploymentKey) {
      Updates.setUpdateRequestHeadersOverride({ 'expo-channel-name': deploymentKey });
    }
    const answer = await Updates.checkForUpdateAsync();
    return answer.isAvailable ? describe(answer.manifest) : undefined;
  },
  /** Downloads the update, which runs from the next start on. `onProgress` gets the loaded share, from 0 to 1. */
  async install(onProgress?: (share: number) => void): Promise<void> {
    const subscription = Updates.addUpdatesStateChangeListener(({ context }) =>
      onProgress?.(context.downloadProgress),
    );
    await Updates.fetchUpdateAsync().finally(() => subscription.remove());
  },
  restart: (): Promise<void> => Updates.reloadAsync(),
  /** The id of the running update; undefined while the app runs the code that it was installed with. */
  label: Updates.isEmbeddedLaunch ? undefined : (Updates.updateId ?? undefined),
};
