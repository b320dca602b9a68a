/*
 * Holds what the user has chosen in the catalogue and turns it into search terms. The with...
 * functions each take the current choices and return a changed copy, so the old object stays as it
 * was. They keep at most one of overall, sale and price active, and catalogueTerms reads the
 * result to fill the request.
 */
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

/**
 * The empty string means that the list isn't sorted by this field.
 */
export type Direction = '' | 'asc' | 'desc';

export interface CatalogueChoices {
  /** Id of the tab. Only "all" has an overall order. */
  tab: string;
  category: string | number;
  group: string;
  overall: boolean;
  sale: Direction;
  price: Direction;
  /** Search terms from the filter drawer. */
  filter: { filter?: string; purchaseType?: string | number; orgId?: string };
}

export const initialChoices: CatalogueChoices = {
  tab: 'all',
  category: '',
  group: '',
  overall: true,
  sale: '',
  price: '',
  filter: {},
};

/**
 * Spread after the old choices and before the new order; in any other place the old order would
 * survive or the new one would be lost.
 */
const unsorted = { overall: false, sale: '', price: '' } as const;

/**
 * Each tab starts with its own order: overall for "all", best sales first for the others.
 * Category, group and filter are kept.
 */
export const withTab = (choices: CatalogueChoices, tab: string): CatalogueChoices => ({
  ...choices,
  ...unsorted,
  tab,
  ...(tab === 'all' ? { overall: true } : { sale: 'desc' }),
});

/** Clears the group and the filter, because other products have other groups and properties. */
export const withCategory = (
  choices: CatalogueChoices,
  category: CatalogueChoices['category'],
): CatalogueChoices => ({
  ...choices,
  category,
  group: '',
  filter: {},
});

/**
 * Works as a switch: a second press leaves the list with no order at all.
 */
export const withOverall = (choices: CatalogueChoices): CatalogueChoices => ({
  ...choices,
  ...unsorted,
  overall: !choices.overall,
});

const nextDirection: Record<Direction, Direction> = { '': 'asc', asc: 'desc', desc: '' };

/**
 * Reads the direction from the old choices, so clearing both fields doesn't restart the cycle.
 * Sale goes from 'asc' to 'desc' to '' on repeated presses, while a change from sale to price
 * starts price at 'asc'.
 */
export const withOrder = (choices: CatalogueChoices, by: 'sale' | 'price'): CatalogueChoices => ({
  ...choices,
  ...unsorted,
  [by]: nextDirection[choices[by]],
});

const keysOf = (answer: FilterResult[string]) =>
  Array.isArray(answer) ? answer.map(({ key }) => key) : [];

/** The back end's number for both types together. */
const bothPurchaseTypes = 3;

/**
 * Replaces the whole filter, so answers from an earlier use of the drawer don't linger. Only
 * answers that are arrays count.
 */
export function withFilter(
  choices: CatalogueChoices,
  fields: FilterField[],
  answers: FilterResult,
): CatalogueChoices {
  const purchaseTypes = keysOf(answers.key);
  // Properties are sent by name, each pair closed by a comma, the last one too: two types and a
  // colour give 'type:冰箱,type:冷柜,colour:白,'. The two excluded keys have terms of their own.
  const properties = fields
    .filter(({ key }) => key !== 'orgId' && key !== 'key')
    .flatMap(({ key }) => {
      const chosen = answers[key];
      return Array.isArray(chosen) ? chosen.map(({ name }) => `${key}:${name},`) : [];
    });
  return {
    ...choices,
    filter: {
      filter: properties.join(''),
      purchaseType: purchaseTypes.length > 1 ? bothPurchaseTypes : (purchaseTypes[0] ?? ''),
      orgId: keysOf(answers.orgId).join(','),
    },
  };
}

/**
 * Checks the values, not the keys, because withFilter stores empty strings for questions without
 * an answer.
 */
export const isFiltered = ({ filter }: CatalogueChoices) => Object.values(filter).some(Boolean);

/** The choices as fields of the search request. */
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
