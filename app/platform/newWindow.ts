/** Undefined on phones: they show other sites within the app. */
export const newWindow: undefined | ((address: string) => Promise<void> | undefined) = undefined;
