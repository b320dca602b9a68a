/** What a field is called, and what it shows: a name alone would be read in place of its value. */
export const accessibleName = (label: string | undefined, value?: string) => ({
  accessibilityLabel: label,
  accessibilityValue: label && value ? { text: value } : undefined,
});
