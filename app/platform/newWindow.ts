/** A phone shows other sites in the app itself. */
export const newWindow: undefined | ((address: string) => Promise<void> | undefined) = undefined;
