import { remember } from './';

/** Something that a dealer raised with the maker. */
interface Problem {
  id: number;
  /** The account that raised it. */
  by: string;
  [field: string]: unknown;
}

declare module './' {
  interface World {
    problems: Problem[];
  }
}

remember('problems', () => []);
