import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';
import type { RetailRule } from '../../api/records/orderForms';
import { narrowNumber } from '../../core/CommonUtils';
import { ShownError } from '../../core/ShownError';
import type { OrderLine } from './order';

/** Samples have rules of their own. */
export const retailRule = (id: Id, isSampleToSales?: '0' | '1'): Promise<RetailRule> =>
  ask(api.order_checkRetailLnd_POST, { id, isSampleToSales });

const hasRule = (rule?: RetailRule): rule is RetailRule => !!rule && Number(rule.type) !== 0;

/** What is typed counts; until then the suggested price does. */
export const retailPriceOf = (typed: string | undefined, rule?: RetailRule) =>
  typed ?? (hasRule(rule) ? `${rule.money ?? ''}` : '');

/** A price as it may be typed: digits and one point. */
export const typedPrice = (text: string) => {
  const [whole = '', ...rest] = narrowNumber(text)
    .replace(/[^\d.]/g, '')
    .split('.');
  return rest.length ? `${whole}.${rest.join('')}` : whole;
};

export const leftPrice = (text: string) => (text ? (Number(text) || 0).toFixed(2) : text);

type Priced = Pick<OrderLine, 'name' | 'retailPrice' | 'rule'>;

/** Why an end user can't be asked this price. */
export function outOfRange({ name, retailPrice, rule }: Priced): string | undefined {
  if (!hasRule(rule) || rule.money === '' || rule.money === undefined) return undefined;
  const price = Number(retailPrice);
  // Some products are limited on one side only, or not at all.
  if (price <= Number(rule.max || Infinity) && price >= Number(rule.min || 0)) return undefined;
  const range =
    Number(rule.haveRetailL) === 1 && rule.bei
      ? `请在默认建议零售价的${rule.bei}倍范围内录入价格。`
      : '您录入的价格不符合产品公司规定，请按要求录入。';
  return `请确认【${name}】的零售价格。${range}`;
}

/** Refuses the first wanted line whose retail price is missing or not allowed; its place tells which. */
export function checkRetailPrices(lines: OrderLine[]) {
  for (const [place, line] of lines.entries()) {
    if (!line.quantity) continue;
    if (!line.retailPrice) throw new ShownError(`请输入第${place + 1}件商品的零售价格`);
    const fault = outOfRange(line);
    if (fault) throw new ShownError(fault, 'offline');
  }
}
