import { fixed, number, trendBy } from './figures';
import { Change } from './parts';

/** Against last year: the arrow says whether up or down, so the figure needs no sign. */
export const YearChange = ({ yoy }: { yoy?: number }) => (
  <Change label="较去年 " text={`${fixed(Math.abs(number(yoy)))}%`} trend={trendBy.number(yoy)} />
);
