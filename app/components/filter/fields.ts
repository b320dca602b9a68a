import type { Dayjs } from 'dayjs';
import type { ReactNode } from 'react';
import type { DateInput } from '../calendar/dates';

/** An option of a field. Its other fields are passed on to the screen. */
export interface FilterOption {
  key: string | number;
  /** An option without a name leaves a gap. */
  name: string;
  /** Truthy if the option is chosen. */
  value?: unknown;
  [more: string]: unknown;
}

export interface OptionsRequest {
  /** "kdv": the main back end; "dms": the dealers' gateway. */
  type: 'kdv' | 'dms';
  /** Name of the main back end's endpoint function. */
  url?: string;
  /** If a value is the key of another field, that field's choice is sent under this key. */
  params?: Record<string, unknown>;
  /** The format of the answer: see `optionsIn`. */
  resType?: 1 | 2 | 3 | '1' | '2' | '3';
}

interface OptionsSearch {
  isSearch?: boolean | number;
  /** The back end searches. `searchParam` is the name of the parameter with the typed text. */
  isHotSearch?: boolean | number;
  searchParam?: string;
}

export type FilterType =
  | 'check'
  | 'radio'
  | 'switch'
  | 'input'
  | 'searchInput'
  | 'dateRange'
  | 'monthRange'
  | 'numRange'
  | 'orderDate'
  | 'havePrice';

export interface FilterField {
  name: string;
  /** The answer's key in the result. */
  key: string;
  /** Fields without a known type are drawn by `render`. */
  type?: FilterType;
  data?: FilterOption[];
  open?: boolean;
  value?: unknown;
  placeholder?: string;
  start?: DateInput;
  end?: DateInput;
  startPlaceholder?: string;
  endPlaceholder?: string;
  /** Dates are empty at first. Default: the last month. */
  notDefault?: boolean;
  maxEnd?: DateInput;
  /** Returns suggestions for a typed text. */
  searchMethod?: (text: string) => Promise<string[] | undefined>;
  /** The chosen suggestion. */
  searchValue?: string;
  changeParam?: (chosen: FilterOption[]) => void;
  render?: (field: FilterField, redraw: () => void) => ReactNode;
  requestObj?: OptionsRequest;
  /** If set, a choice reloads the options of the fields in `nextRequestKey`. */
  lv2Obj?: Partial<OptionsRequest> & OptionsSearch;
  nextRequestKey?: string[];
  /** Reports each change while the drawer is open. */
  subordinate?: unknown;
  /** Identifies the latest request for options while it is running. False after its answer. */
  loading?: object | boolean;
  /** Why the options couldn't be loaded. */
  failure?: string;
}

export interface FilterDates {
  start?: Dayjs;
  end?: Dayjs;
}
export interface NumberSpan {
  start?: string;
  end?: string;
}
export type FilterEntry = FilterOption[] | string | boolean | FilterDates | NumberSpan | undefined;

/** The answers by their fields' keys. */
export type FilterResult = Record<string, FilterEntry>;
