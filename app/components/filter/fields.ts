import type { Dayjs } from 'dayjs';
import type { ReactNode } from 'react';
import type { DateInput } from '../calendar/dates';

/** One thing to choose. What else it carries reaches the screen with it. */
export interface FilterOption {
  key: string | number;
  /** Without a name it only keeps its place free. */
  name: string;
  /** Chosen. */
  value?: unknown;
  [more: string]: unknown;
}

/** How a field's options are asked for. */
export interface OptionsRequest {
  /** "kdv": the main back end; "dms": the dealer-management gateway. */
  type: 'kdv' | 'dms';
  /** Name of the main back end's endpoint function. */
  url?: string;
  /** A value that is another field's key stands for what is chosen there. */
  params?: Record<string, unknown>;
  /** Where the options lie in the answer. */
  resType?: 1 | 2 | 3 | '1' | '2' | '3';
}

/** Options that are looked for in a sheet of their own. */
interface OptionsSearch {
  isSearch?: boolean | number;
  /** The back end searches: it gets the typed text under this name. */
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

/** One question of a filter drawer. */
export interface FilterField {
  name: string;
  /** Names the answer in the result. */
  key: string;
  /** Without a known type the field is drawn by `render`. */
  type?: FilterType;
  data?: FilterOption[];
  open?: boolean;
  value?: unknown;
  placeholder?: string;
  start?: DateInput;
  end?: DateInput;
  startPlaceholder?: string;
  endPlaceholder?: string;
  /** Dates start empty instead of with the last month. */
  notDefault?: boolean;
  maxEnd?: DateInput;
  /** Suggestions for a typed text. */
  searchMethod?: (text: string) => Promise<string[] | undefined>;
  /** The suggestion that was picked. */
  searchValue?: string;
  changeParam?: (chosen: FilterOption[]) => void;
  render?: (field: FilterField, redraw: () => void) => ReactNode;
  requestObj?: OptionsRequest;
  /** A choice here asks anew for the options of the fields in `nextRequestKey`. */
  lv2Obj?: Partial<OptionsRequest> & OptionsSearch;
  nextRequestKey?: string[];
  /** Each change is reported while the drawer is open. */
  subordinate?: unknown;
  /** Holds the newest question for options while it is on its way; false once it is answered. */
  loading?: object | boolean;
  /** Why the options did not come. */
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

/** The answers, each under its field's key. */
export type FilterResult = Record<string, FilterEntry>;
