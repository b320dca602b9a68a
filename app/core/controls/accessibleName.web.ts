/** In browsers, screen readers only read the name of a button, so it includes the value. */
export const accessibleName = (label: string | undefined, value?: string) => ({
  accessibilityLabel: label && value ? `${label}，${value}` : label,
});
