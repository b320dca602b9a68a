import * as Updates from 'expo-updates';

/** An update of the app's own code, waiting at the update service. */
export interface WaitingUpdate {
  /** A description that ends with a blank marks a silent update. */
  description?: string;
  /** The app can't be used without it. */
  mandatory?: boolean;
  /** It has been downloaded and runs from the next start on. */
  installed?: boolean;
}

/** The publisher's description of an update, from either field of its manifest that is free for it. */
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
  /** Asks only; nothing is downloaded. The key chooses the service's channel for this build. */
  async check(deploymentKey: string): Promise<WaitingUpdate | undefined> {
    if (!Updates.isEnabled) return undefined;
    if (deploymentKey) {
      Updates.setUpdateRequestHeadersOverride({ 'expo-channel-name': deploymentKey });
    }
    const answer = await Updates.checkForUpdateAsync();
    return answer.isAvailable ? describe(answer.manifest) : undefined;
  },
  /** Downloads the waiting update, which runs from the next start on; hears how much of it is here. */
  async install(onProgress?: (part: number) => void): Promise<void> {
    const listening = Updates.addUpdatesStateChangeListener(({ context }) =>
      onProgress?.(context.downloadProgress),
    );
    await Updates.fetchUpdateAsync().finally(() => listening.remove());
  },
  restart: (): Promise<void> => Updates.reloadAsync(),
  /** The label of the running update; none while the code of the installed app runs. */
  label: Updates.isEmbeddedLaunch ? undefined : (Updates.updateId ?? undefined),
};
