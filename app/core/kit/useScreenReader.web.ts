/** Browsers announce the dialog that has the focus, and skip everything else. */
export const useScreenReader = () => undefined;
