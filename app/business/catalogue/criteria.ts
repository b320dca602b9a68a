import type { FilterField, FilterResult } from '../../components/filter/fields';

export interface Named {
  id: string | number;
  name: string;
  imgUrl?: string;
}

export interface CatalogueGroup {
  code: string;
  name: string;
}

export type Direction = '' | 'asc' | 'desc';

/** What the user has chosen in the bars above the list. */
export interface CatalogueChoices {
  /** Id of the tab; "all" is the only one with an overall order. */
  tab: string;
  category: string | number;
  group: string;
  overall: boolean;
  sale: Direction;
  price: Direction;
  /** What the drawer adds to the question. */
  filter: { filter?: string; purchaseType?: string | number; orgId?: string };
}

export const fresh: CatalogueChoices = {
  tab: 'all',
  category: '',
  group: '',
  overall: true,
  sale: '',
  price: '',
  filter: {},
};

const unsorted = { overall: false, sale: '', price: '' } as const;

export const withTab = (was: CatalogueChoices, tab: string): CatalogueChoices => ({
  ...was,
  ...unsorted,
  tab,
  ...(tab === 'all' ? { overall: true } : { sale: 'desc' }),
});

/** Other goods have other groups and properties. */
export const withCategory = (
  was: CatalogueChoices,
  category: CatalogueChoices['category'],
): CatalogueChoices => ({
  ...was,
  category,
  group: '',
  filter: {},
});

export const withOverall = (was: CatalogueChoices): CatalogueChoices => ({
  ...was,
  ...unsorted,
  overall: !was.overall,
});

const next: Record<Direction, Direction> = { '': 'asc', asc: 'desc', desc: '' };

export const withOrder = (was: CatalogueChoices, by: 'sale' | 'price'): CatalogueChoices => ({
  ...was,
  ...unsorted,
  [by]: next[was[by]],
});

const keysOf = (answer: FilterResult[string]) =>
  Array.isArray(answer) ? answer.map(({ key }) => key) : [];

/** Both kinds of purchase together have a number of their own. */
const both = 3;

export function withFilter(
  was: CatalogueChoices,
  fields: FilterField[],
  answers: FilterResult,
): CatalogueChoices {
  const kinds = keysOf(answers.key);
  const properties = fields
    .filter(({ key }) => key !== 'orgId' && key !== 'key')
    .flatMap(({ key }) => {
      const chosen = answers[key];
      return Array.isArray(chosen) ? chosen.map(({ name }) => `${key}:${name},`) : [];
    });
  return {
    ...was,
    filter: {
      filter: properties.join(''),
      purchaseType: kinds.length > 1 ? both : (kinds[0] ?? ''),
      orgId: keysOf(answers.orgId).join(','),
    },
  };
}

export const isFiltered = ({ filter }: CatalogueChoices) => Object.values(filter).some(Boolean);

/** The choices as the search asks for them. */
export function catalogueTerms(choices: CatalogueChoices, keyword = '') {
  const { tab, category, group, overall, sale, price, filter } = choices;
  return {
    keyword,
    catalogId: category,
    matklCodes: group,
    tabRangeType: tab,
    sortField: overall ? 'scoreOverall' : sale ? 'sale' : price ? 'price' : '',
    sortType: overall ? 'desc' : sale || price,
    purchaseType: filter.purchaseType ?? '',
    orgId: filter.orgId ?? '',
    filter: filter.filter ?? '',
  };
}
