import { View } from 'react-native';
import { LoadedFigure, useFiguresLoaded } from '../../components/screen/FiguresOf';
import { tabularDigits, toNumber } from '../../components/screen/figures';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { CardChart } from './CardChart';
import { DashCard } from './DashCard';
import { type EvaluationProps, indicatorOf } from './evaluations';
import { withDecimals } from './figures';
import { HalfRing } from './HalfRing';
import { ringGaugeOption } from './options';
import { Figure, FigureBox } from './parts';
import { YearChange } from './YearChange';

/** The dealer's sales, and the retail part of them. */
export function Sale({ data, selectType, selectDate }: EvaluationProps) {
  const sales = indicatorOf(data, '销售');
  const retail = indicatorOf(data, '零售');
  const isLoaded = useFiguresLoaded();
  return (
    <DashCard
      title="销售"
      detailsPage={{ route: 'SalesEvaluationDetail', params: { selectDate, selectType } }}
    >
      <FigureBox style={[s.udr, s.ujb]}>
        <View style={s.uf1}>
          <Figure label="销售总额(万元)" value={withDecimals(sales.accomplish, 0)} />
          <YearChange yoy={sales.yoy} />
        </View>
        <HalfRing
          arc={sales.rate}
          knob={sales.rate}
          colour={palette.accent}
          figure={withDecimals(sales.rate)}
          caption="完成进度"
        />
      </FigureBox>
      {(retail.functionName || !isLoaded) && (
        <FigureBox style={[s.udr, s.uac, s.ujb, s.mt(8)]}>
          <View style={s.uf1}>
            <Figure label="其中零售(万元)" value={withDecimals(retail.accomplish, 0)} size={18} />
            <Text style={[s.fSize(11), s.lh(20), s.color('#777777'), tabularDigits]}>
              目标 <LoadedFigure>{withDecimals(retail.target, 0)}</LoadedFigure>，排名{' '}
              <LoadedFigure>{toNumber(retail.rankingShow)}</LoadedFigure>/
              <LoadedFigure>{toNumber(retail.custNum)}</LoadedFigure>
            </Text>
            <YearChange yoy={retail.yoy} />
          </View>
          <CardChart
            option={ringGaugeOption(withDecimals(retail.rate), '#FF8A3D')}
            size={[100, 100]}
          />
        </FigureBox>
      )}
    </DashCard>
  );
}
