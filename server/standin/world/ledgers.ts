/*
 * Derives the figures and documents of a dealer's monthly statement from bookings and orders, and
 * stores nothing itself. `ledgerOf` adds up the bookings of one purse, while `goodsInTransit` and
 * `invoicesOf` sort the orders of that purse by the time of shipping.
 */
import type { World } from './';
import { type Booking, flowOf } from './money';
import { type Order, purchasesOf } from './orders';
import { roundedSum, toCents } from './prices';
import { productOf } from './products';
import { reachedAt } from './progress';
import type { Statement } from './statements';

/** The account of the monthly statements, which only exist for air conditioners. */
const purse = '1103-204';

export const monthOf = ({ periodEndDate }: Statement) => periodEndDate.slice(0, 7);

/** The month's bookings from the maker's view: invoices increase the dealer's debt, payments reduce it. */
export function ledgerOf(world: World, sheet: Statement) {
  const flow = flowOf(world, sheet.customerId, purse);
  const month = flow.filter(({ orderDateStr }) => orderDateStr.startsWith(monthOf(sheet)));
  // Text comparison is enough: "2031-04-30" sorts before "2031-05", but "2031-05-01" after it.
  const before = flow.filter(({ orderDateStr }) => orderDateStr < monthOf(sheet));
  const kindOf = ({ businessTypeName }: Booking) =>
    ({ 提货扣款: '10', 资金认领: '20' })[businessTypeName] ?? '30';
  // The sign picks the side: -250 becomes a debit of 250 and a credit of 0.
  const lines = month.map(row => ({
    voucherDate: row.orderDateStr.slice(0, 10),
    businessType: kindOf(row),
    voucherNo: row.voucher,
    digest: row.businessTypeName,
    debit: row.amount < 0 ? -row.amount : 0,
    credit: Math.max(row.amount, 0),
  }));
  const total = (type: string, side: 'debit' | 'credit') =>
    roundedSum(lines.filter(({ businessType }) => businessType === type).map(line => line[side]));
  // The sign is turned round, because a negative purse balance is a debt: earlier bookings of 1000
  // and -1300 give 300.
  const arInit = -roundedSum(before.map(({ amount }) => amount));
  const [arDebit, arCredit] = [total('10', 'debit'), total('20', 'credit')];
  const arOther = toCents(total('30', 'debit') - total('30', 'credit'));
  // With 300 at the start, 500 invoiced, 600 paid and 20 of other debits, the dealer owes 220.
  const arBalance = toCents(arInit + arDebit - arCredit + arOther);
  return { lines, figures: { arInit, arDebit, arCredit, arOther, arBalance } };
}

const ordersFor = (world: World, { customerId }: Statement) =>
  purchasesOf(world, customerId).filter(
    ({ orgAndGroup, sellerId, paidOnline }) =>
      orgAndGroup === purse && !sellerId && paidOnline === undefined,
  );

/** Orders of the month that were shipped after its end, so that their invoices belong to the next month. */
export const goodsInTransit = (world: World, sheet: Statement) =>
  ordersFor(world, sheet).filter(order => {
    // This is undefined for an order that hasn't been shipped, which is then left out.
    const shippedOn = reachedAt(world, order, 'shipped')?.slice(0, 10);
    return order.created.startsWith(monthOf(sheet)) && shippedOn && shippedOn > sheet.periodEndDate;
  });

/**
 * Built from the order's id alone, so the number is the same on every call.
 */
export const invoiceNo = ({ id }: Order) => `2537${String(id).padStart(16, '0')}`;

/**
 * `voucherNo` is compared with the order's code; without it, all invoices of the month are
 * returned.
 */
export const invoicesOf = (world: World, sheet: Statement, voucherNo?: string) =>
  ordersFor(world, sheet)
    .filter(({ code }) => !voucherNo || code === voucherNo)
    .flatMap(order => {
      const shippedAt = reachedAt(world, order, 'shipped');
      if (!shippedAt?.startsWith(monthOf(sheet))) return [];
      // Each order line gives one row under the shared invoice number. Cancelled pieces aren't
      // charged: 3 ordered and 1 cancelled at 1999 give 3998.
      return order.lines.map(({ productId, quantity, cancelled, price }) => ({
        orderNo: order.code,
        invoiceDate: shippedAt.slice(0, 10),
        taxInvoiceNo: invoiceNo(order),
        qty: quantity - cancelled,
        materialModel: productOf(world, productId).model,
        siglePrice: price,
        sigleRbAmt: 0,
        invoicePrice: price,
        totalRbAmt: 0,
        invoiceAmt: toCents(price * (quantity - cancelled)),
      }));
    });
