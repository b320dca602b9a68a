/*
 * Shows the gross profit of the chosen period beside two concentric rings that compare the margin
 * with the break-even rate. It passes no `answer` to `DashCard`, so the loading state that
 * `CardChart` reads has to come from a `FiguresOf` around the card.
 */
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { CardChart } from './CardChart';
import { DashCard } from './DashCard';
import { type EvaluationProps, indicatorOf } from './evaluations';
import { withDecimals } from './figures';
import { ringsOption } from './options';
import { Figure, FigureBox, Legend } from './parts';
import { YearChange } from './YearChange';

/** The dealer's gross profit, and its margin next to the one needed to break even. */
export function GrossProfit({ data, selectType, selectDate }: EvaluationProps) {
  const { accomplish, yoy, rate, basicOperationPoint } = indicatorOf(data, '毛利');
  // The colours are those of the legend in another notation: 24, 209, 188 is #18D1BC, and 24, 144,
  // 255 is #1890FF. Change both together. The 73% radius puts the second ring inside the first.
  const rings = ringsOption([
    { value: rate, rgb: '24, 209, 188', radius: '100%' },
    { value: basicOperationPoint, rgb: '24, 144, 255', radius: '73%' },
  ]);
  return (
    <DashCard
      title="毛利"
      detailsPage={{ route: 'GrossProfitDetail', params: { selectDate, selectType } }}
    >
      <FigureBox style={[s.udr, s.uac, s.ujb]}>
        <View style={s.uf1}>
          <Figure label="本月毛利总额(万元)" value={withDecimals(accomplish)} />
          <YearChange yoy={yoy} />
          <Legend colour="#18D1BC" name="毛利率" value={`${withDecimals(rate, 2)}%`} />
          <Legend
            colour="#1890FF"
            name="基本运营点位"
            value={`${withDecimals(basicOperationPoint, 2)}%`}
          />
        </View>
        <CardChart option={rings} size={[150, 100]} />
      </FigureBox>
    </DashCard>
  );
}
