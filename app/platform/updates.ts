import * as Updates from 'expo-updates';

/** An update of the app's own code, waiting at the update service. */
export interface WaitingUpdate {
  /** A description that ends with a blank marks a silent update. */
  description?: string;
}

const describe = (manifest: unknown): string | undefined => {
  const { extra, metadata } = (manifest ?? {}) as {
    extra?: { description?: string };
    metadata?: { description?: string };
  };
  return extra?.description ?? metadata?.description;
};

export const updates = {
  /** Asks only; nothing is downloaded. The key chooses the service's channel for this build. */
  async check(deploymentKey: string): Promise<WaitingUpdate | undefined> {
    if (!Updates.isEnabled) return undefined;
    if (deploymentKey) {
      Updates.setUpdateRequestHeadersOverride({ 'expo-channel-name': deploymentKey });
    }
    const answer = await Updates.checkForUpdateAsync();
    return answer.isAvailable ? { description: describe(answer.manifest) } : undefined;
  },
  /** Downloads the waiting update; it runs from the next start on. */
  install: async (): Promise<void> => {
    await Updates.fetchUpdateAsync();
  },
  restart: (): Promise<void> => Updates.reloadAsync(),
  /** The label of the running update; none while the code of the installed app runs. */
  label: Updates.isEmbeddedLaunch ? undefined : (Updates.updateId ?? undefined),
};
