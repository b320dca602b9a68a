/** The name and the value of a field. With a name alone, screen readers would skip the value. */
export const accessibleName = (label: string | undefined, value?: string) => ({
  accessibilityLabel: label,
  accessibilityValue: label && value ? { text: value } : undefined,
});
