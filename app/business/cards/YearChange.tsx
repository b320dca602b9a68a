import { number } from '../../components/screen/figures';
import { fixed, trendBy } from './figures';
import { Change } from './parts';

interface Props {
  yoy?: number;
  /** Where there is no room for what it is compared with. */
  short?: boolean;
}

/** Against last year: the arrow says whether up or down, so the figure needs no sign. */
export const YearChange = ({ yoy, short }: Props) => (
  <Change
    label={short ? '' : '较去年 '}
    text={`${fixed(Math.abs(number(yoy)))}%`}
    trend={trendBy.number(yoy)}
  />
);
