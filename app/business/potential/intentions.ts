import { MainApiClient as api, ask } from '../../api';
import { dict } from '../../api/lookups';
import type { Option } from '../../api/options';
import type { Id } from '../../api/records/common';
import type { OpportunityLine } from '../../api/records/potentialUsers';

/** A product that a customer thinks of buying, as the values of a form. */
export interface Intention {
  /** Missing for new ones. */
  id?: Id;
  category?: Option;
  product: string;
  budget?: Option;
  date: string;
}

export const newIntention = (): Intention => ({ product: '', date: '' });

export async function productCategories(): Promise<Option[]> {
  const rows = (await ask(api.fast_userReport_potentialSpartnd_GET)) ?? [];
  return rows.map(({ code, name, spartCode = '', spartName = '' }) => ({
    key: code || spartCode,
    name: name || spartName,
  }));
}

/** Records contain the name of the budget, so the name is the key here. */
export const budgetNames = async (): Promise<Option[]> =>
  (await dict('budgets')).map(({ name }) => ({ key: name, name }));

export const intentionOf = (line: OpportunityLine): Intention => ({
  id: line.id,
  category: line.spartId ? { key: line.spartId, name: line.spartName ?? '' } : undefined,
  product: line.product ?? '',
  budget: line.budget ? { key: line.budget, name: line.budget } : undefined,
  date: line.planBuyTimeStr ?? '',
});

/** The line as fields of a new record. */
export const newLine = ({ category, product, budget, date }: Intention) => ({
  spartId: category?.key ?? '',
  product,
  budget: budget?.name ?? '',
  planBuyTimeStr: date,
});

/** The line as fields of an existing record. An empty id adds a new line. */
export const changedLine = (line: Intention) => ({
  ...newLine(line),
  id: line.id ?? '',
  spartName: line.category?.name,
});
