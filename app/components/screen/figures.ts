/** Back ends send numbers as texts too, and leave out what is nothing. */
export const toNumber = (value: unknown) => Number(value) || 0;

/** What rows come to: `sum(lines, ({ qty }) => qty)` */
export const sum = <Row>(rows: readonly Row[], of: (row: Row) => unknown) =>
  rows.reduce((total, row) => total + toNumber(of(row)), 0);

/** What is left of a sum by its binary fraction isn't less than nothing. */
export const money = (value: unknown) =>
  toNumber(value)
    .toFixed(2)
    .replace(/^-(0\.00)$/, '$1');
/** Without what binary fractions leave behind: money that just covers an amount does cover it. */
export const roundToCents = (amount: number) => Number(amount.toFixed(2));
export const volume = (value: unknown) => `${toNumber(value).toFixed(3)}m³`;

/** Digits of one width, so that amounts below each other line up. */
export const tabularDigits = { fontVariant: ['tabular-nums' as const] };
