import type { FigureChanges } from '../../api/records/figures';
import { asSent, type Trend, trendBy } from './figures';
import { Change } from './parts';

interface Props extends FigureChanges {
  trend?: (flag: unknown) => Trend;
}

export const MonthAndYear = ({
  chain,
  arrowMonth,
  year,
  arrowYear,
  trend = trendBy.flag,
}: Props) => (
  <>
    <Change label="较上月 " text={asSent(chain)} trend={trend(arrowMonth)} />
    <Change label="较去年 " text={asSent(year)} trend={trend(arrowYear)} />
  </>
);
