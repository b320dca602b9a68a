/** Browsers read a button's name, and no value. */
export const accessibleName = (label: string | undefined, value?: string) => ({
  accessibilityLabel: label && value ? `${label}，${value}` : label,
});
