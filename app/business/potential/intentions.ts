import { MainApiClient as api, ask } from '../../api';
import { dict } from '../../api/lookups';
import type { Option } from '../../api/options';
import type { Id } from '../../api/records/common';
import type { OpportunityLine } from '../../api/records/potentialUsers';

/** A product that somebody thinks of buying, as forms hold it. */
export interface Intention {
  /** New ones have none yet. */
  id?: Id;
  category?: Option;
  product: string;
  budget?: Option;
  date: string;
}

export const newIntention = (): Intention => ({ product: '', date: '' });

/** The kinds of products that people think of buying. */
export async function productCategories(): Promise<Option[]> {
  const rows = (await ask(api.fast_userReport_potentialSpartnd_GET)) ?? [];
  return rows.map(({ code, name, spartCode = '', spartName = '' }) => ({
    key: code || spartCode,
    name: name || spartName,
  }));
}

/** A record holds its budget by name. */
export const budgetNames = async (): Promise<Option[]> =>
  (await dict('budgets')).map(({ name }) => ({ key: name, name }));

export const intentionOf = (line: OpportunityLine): Intention => ({
  id: line.id,
  category: line.spartId ? { key: line.spartId, name: line.spartName ?? '' } : undefined,
  product: line.product ?? '',
  budget: line.budget ? { key: line.budget, name: line.budget } : undefined,
  date: line.planBuyTimeStr ?? '',
});

/** As a record keeps it that has no such lines yet. */
export const newLine = ({ category, product, budget, date }: Intention) => ({
  spartId: category?.key ?? '',
  product,
  budget: budget?.name ?? '',
  planBuyTimeStr: date,
});

/** The same in a record that has some: an empty id is that of a line to be added. */
export const changedLine = (line: Intention) => ({
  ...newLine(line),
  id: line.id ?? '',
  spartName: line.category?.name,
});
