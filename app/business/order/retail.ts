import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';
import type { RetailRule } from '../../api/records/orderForms';
import { scrollToFault } from '../../components/screen/scrollToFault';
import { narrowNumber } from '../../core/CommonUtils';
import { ShownError } from '../../core/ShownError';
import type { OrderLine } from './order';

/** The rule for a product's retail price. Samples have their own rules. */
export const loadRetailRule = (id: Id, isSampleToSales?: '0' | '1'): Promise<RetailRule> =>
  ask(api.order_checkRetailLnd_POST, { id, isSampleToSales });

const hasRule = (rule?: RetailRule): rule is RetailRule => !!rule && Number(rule.type) !== 0;

/** The typed price, or the suggested one until something is typed. */
export const retailPriceOf = (typedPrice: string | undefined, rule?: RetailRule) =>
  typedPrice ?? (hasRule(rule) ? `${rule.money ?? ''}` : '');

/** Removes everything but digits and one decimal point. */
export const cleanPrice = (text: string) => {
  const [whole = '', ...rest] = narrowNumber(text)
    .replace(/[^\d.]/g, '')
    .split('.');
  return rest.length ? `${whole}.${rest.join('')}` : whole;
};

export const withCents = (text: string) => (text ? (Number(text) || 0).toFixed(2) : text);

type Priced = Pick<OrderLine, 'name' | 'retailPrice' | 'rule'>;

/** Returns a message if the retail price isn't allowed. */
export function retailPriceFault({ name, retailPrice, rule }: Priced): string | undefined {
  if (!hasRule(rule) || rule.money === '' || rule.money === undefined) return undefined;
  const price = Number(retailPrice);
  // The rule may have no lower or no upper limit.
  if (price <= Number(rule.max || Infinity) && price >= Number(rule.min || 0)) return undefined;
  const range =
    Number(rule.haveRetailL) === 1 && rule.bei
      ? `请在默认建议零售价的${rule.bei}倍范围内录入价格。`
      : '您录入的价格不符合产品公司规定，请按要求录入。';
  return `请确认【${name}】的零售价格。${range}`;
}

/** Identifies the field with a line's retail price. */
export const retailFieldOf = (lineId: OrderLine['id']) => `retail price ${lineId}`;

/**
 * Scrolls to the first line whose retail price is missing or not allowed, and throws. Lines without quantity
 * are skipped.
 */
export function checkRetailPrices(lines: OrderLine[]) {
  for (const [index, line] of lines.entries()) {
    if (!line.quantity) continue;
    const isMissing = !line.retailPrice;
    const fault = isMissing ? `请输入第${index + 1}件商品的零售价格` : retailPriceFault(line);
    if (!fault) continue;
    scrollToFault(fault, retailFieldOf(line.id));
    throw new ShownError(fault, isMissing ? 'fail' : 'offline');
  }
}
