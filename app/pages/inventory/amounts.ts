/** A line of a stock document: its price as it was typed. */
export interface Priced {
  quantity: number;
  price: string;
}

export const amountOf = ({ price, quantity }: Priced) => (Number(price) || 0) * quantity;

/** For the bottom of a document. */
export const totalsOf = (lines: Priced[]) => ({
  quantity: lines.reduce((sum, { quantity }) => sum + quantity, 0),
  amount: lines.reduce((sum, line) => sum + amountOf(line), 0),
});
