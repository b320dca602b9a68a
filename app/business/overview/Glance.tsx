import { View } from 'react-native';
import type { EvaluationFigures } from '../../api/records/figures';
import { LoadedFigure } from '../../components/screen/FiguresOf';
import { tabularDigits } from '../../components/screen/figures';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { indicatorOf } from '../cards/evaluations';
import { withDecimals } from '../cards/figures';
import { YearChange } from '../cards/YearChange';

const indicators = [
  { indicator: '提货', name: '提货完成' },
  { indicator: '高中端占比', name: '高中端完成' },
  { indicator: '专供机占比', name: '专供机完成' },
  { indicator: '毛利', name: '毛利率' },
];

/** The main figure of each card below. */
export const Glance = ({ data }: { data?: EvaluationFigures }) => (
  <View style={[s.udr, s.ptb(10), s.radiusA(8), s.bgColor('#F3FBFB')]}>
    {indicators.map(({ indicator, name }, index) => {
      const { rate, yoy } = indicatorOf(data, indicator);
      return (
        <View key={name} style={[s.uf1, s.uac, index > 0 && [s.bl(0.5), s.bdColor('#D5ECEB')]]}>
          <Text
            style={[s.fSize(18), s.lh(24), s.fWeight('600'), s.color(palette.ink), tabularDigits]}
          >
            <LoadedFigure>
              {withDecimals(rate)}
              <Text style={s.fSize(11)}>%</Text>
            </LoadedFigure>
          </Text>
          <Text style={[s.fSize(11), s.lh(18), s.color(palette.body)]}>{name}</Text>
          <YearChange yoy={yoy} hidesLabel />
        </View>
      );
    })}
  </View>
);
