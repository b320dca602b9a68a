/** Browsers read a button's name, and no value. */
export const named = (label: string | undefined, value?: string) => ({
  accessibilityLabel: label && value ? `${label}，${value}` : label,
});
