/** Browsers read the dialog that has the focus, and nothing beside it. */
export const useReading = () => undefined;
