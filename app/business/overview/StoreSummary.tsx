import { View } from 'react-native';
import { toNumber } from '../../components/screen/figures';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { withDecimals } from '../cards/figures';
import { Change, Figure, FigureBox } from '../cards/parts';
import { type StoreFigures, signOf } from './storeFigures';

interface Item {
  label: string;
  value: string;
  change?: string;
}

const tenThousands = (yuan?: number) => withDecimals(toNumber(yuan) / 10_000);
const count = (value?: number) => String(value ?? '--');

const itemsOf = (figures: Partial<StoreFigures>): Item[] => [
  {
    label: '零售额(万元)',
    value: tenThousands(figures.salesTotalAmount),
    change: figures.salesTotalAmountTB ?? '0',
  },
  {
    label: '零售量(台)',
    value: count(toNumber(figures.salesTotalQty)),
    change: figures.salesTotalQtyTB ?? '0',
  },
  { label: '分销额(万元)', value: tenThousands(figures.dmsTotalAmount) },
  { label: '分销量(台)', value: count(toNumber(figures.dmsTotalQty)) },
  { label: '进货额(万元)', value: tenThousands(figures.kdvTotalAmount) },
  { label: '进货量(台)', value: count(toNumber(figures.kdvTotalQty)) },
  { label: '库存周转天数', value: count(figures.turnoverDays) },
  { label: '套机库存(套)', value: count(toNumber(figures.turnoverAmount)) },
];

/** The main figures of a store in one month. */
export const StoreSummary = ({ figures = {} }: { figures?: Partial<StoreFigures> }) => (
  <View style={[s.udr, s.uWrap, s.ujb, { rowGap: s.h(8).height as number }]}>
    {itemsOf(figures).map(({ label, value, change }) => (
      <FigureBox key={label} style={s.wRatio(48.8)}>
        <Figure label={label} value={value} size={20} />
        {change !== undefined && <Change label="较去年 " text={change} trend={signOf(change)} />}
      </FigureBox>
    ))}
  </View>
);
