import { View } from 'react-native';
import type { Indicator } from '../../api/records/figures';
import { LoadedFigure } from '../../components/screen/FiguresOf';
import { tabularDigits, toNumber } from '../../components/screen/figures';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { DashCard } from './DashCard';
import { type EvaluationProps, indicatorOf } from './evaluations';
import { withDecimals } from './figures';
import { HalfRing } from './HalfRing';
import { HomeSlider } from './HomeSlider';
import { Figure, FigureBox, Heading, HeadingText } from './parts';
import { YearChange } from './YearChange';

interface ShareProps {
  label: string;
  colour: string;
  indicator: Partial<Indicator>;
}

/** A share of the purchases, with its target and the dealer's rank. */
const Share = ({ label, colour, indicator }: ShareProps) => {
  const { accomplish, target, yoy, rankingShow, custNum, rate } = indicator;
  return (
    <FigureBox style={[s.udr, s.ujb, s.mt(8)]}>
      <View>
        <Text style={[s.fSize(13), s.lh(18), s.color(palette.body)]}>{label}</Text>
        <Text style={[s.mt(6), s.fSize(12), s.lh(26), s.color('#777777'), tabularDigits]}>
          达成{' '}
          <Text style={[s.fSize(18), s.fWeight('600'), s.color('#FC5260')]}>
            <LoadedFigure>{withDecimals(accomplish)}</LoadedFigure>
          </Text>
          /<LoadedFigure>{withDecimals(target)}</LoadedFigure>
        </Text>
        <YearChange yoy={yoy} />
      </View>
      <View style={[s.w(148), s.uae]}>
        <Text style={[s.fSize(12), s.lh(18), s.color('#777777'), tabularDigits]}>
          排名{' '}
          <Text style={[s.fWeight('600'), s.color('#00C4A9')]}>
            <LoadedFigure>{toNumber(rankingShow)}</LoadedFigure>
          </Text>
          /<LoadedFigure>{toNumber(custNum)}</LoadedFigure>
        </Text>
        <View style={s.w100}>
          <HomeSlider
            min={0}
            max={100}
            defaultValue={Math.max(0, Number(withDecimals(rate)))}
            cirBdColor={colour}
            cirTextColor={colour}
            cirText={`${withDecimals(rate)}%`}
          />
        </View>
      </View>
    </FigureBox>
  );
};

/**
 * The dealer's purchases from the maker, and the shares of high-end and exclusive products in them.
 */
export function PickupSummary({ data, selectType, selectDate }: EvaluationProps) {
  const { accomplish, yoy, rate } = indicatorOf(data, '提货');
  return (
    <DashCard
      title="提货"
      detailsPage={{ route: 'PickupDetail', params: { selectDate, selectType } }}
    >
      <FigureBox style={[s.udr, s.ujb]}>
        <View style={s.uf1}>
          <Figure label="提货总额(万元)" value={withDecimals(accomplish, 0)} />
          <YearChange yoy={yoy} />
        </View>
        <HalfRing
          arc={withDecimals(rate)}
          knob={withDecimals(rate)}
          colour="#1890FF"
          figure={withDecimals(rate)}
          caption="完成进度"
        />
      </FigureBox>
      <Heading>
        <HeadingText>结构改善</HeadingText>
      </Heading>
      <Share label="高中端占比(%)" colour="#18D1BC" indicator={indicatorOf(data, '高中端占比')} />
      <Share label="专供机占比(%)" colour="#FAB81B" indicator={indicatorOf(data, '专供机占比')} />
    </DashCard>
  );
}
