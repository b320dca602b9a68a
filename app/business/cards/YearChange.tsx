import { toNumber } from '../../components/screen/figures';
import { trendBy, withDecimals } from './figures';
import { Change } from './parts';

interface Props {
  yoy?: number;
  /** Omits the label "较去年" where there is no room. */
  hidesLabel?: boolean;
}

/** The change against last year. The arrow shows the direction, so the figure has no sign. */
export const YearChange = ({ yoy, hidesLabel }: Props) => (
  <Change
    label={hidesLabel ? '' : '较去年 '}
    text={`${withDecimals(Math.abs(toNumber(yoy)))}%`}
    trend={trendBy.number(yoy)}
  />
);
