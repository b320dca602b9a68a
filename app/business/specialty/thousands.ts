/** Formats "1234567.891" as "1,234,567.89". Further decimals are cut off, not rounded. */
export function groupThousands(amount?: string | number): string {
  if (!amount) return '0.0';
  const [integer = '', fraction = '00'] = `${amount}`.split('.');
  return `${integer.replace(/\B(?=(\d{3})+$)/g, ',')}.${fraction.slice(0, 2)}`;
}
