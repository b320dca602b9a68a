/*
 * Shows one business figure as a pressable box: changes against last month and last year at the
 * left, a slider with this month's share and its target at the right. Pressing it opens report
 * type "6". Without figures an empty record stands in, so each field reads as undefined.
 */
import { View } from 'react-native';
import type { FrontFigures } from '../api/records/figures';
import { asSent, leadingNumber, trendBy } from '../business/cards/figures';
import { HomeSlider } from '../business/cards/HomeSlider';
import { Change, FigureBox } from '../business/cards/parts';
import { LoadedFigure } from '../components/screen/FiguresOf';
import { tabularDigits } from '../components/screen/figures';
import { AtomicStyles as s } from '../core/AtomicStyles';
import { Text } from '../core/controls/Text';
import { NavigationService } from '../core/NavigationService';
import { palette } from '../core/palette';

/** Additional business, compared with its target. */
export function FrontChannel({ figures = {} }: { figures?: FrontFigures }) {
  // A missing or null completion becomes an empty text, so the search for the sign below can't
  // fail.
  const completion = String(figures.completion ?? '');
  // Slider position and label depend on this together. "85%" is passed to `leadingNumber` for the
  // position and shown as it is; a text without the sign, even "85", gives position 0 and the
  // label "0%".
  const hasCompletion = completion.includes('%');
  return (
    <FigureBox
      onPress={() => NavigationService.open('reportFormDetails', { type: '6' })}
      style={[s.udr, s.ujb, s.mt(8)]}
    >
      <View style={s.uf1}>
        <Text style={[s.fSize(13), s.lh(20), s.color(palette.body)]}>增量业务(前置渠道)</Text>
        <Change
          label="较上月 "
          text={asSent(figures.compareLastMonth)}
          trend={trendBy.flagOrDecline(figures.arrowMonth)}
        />
        <Change
          label="较去年 "
          text={asSent(figures.compareLastYear)}
          trend={trendBy.flagOrDecline(figures.arrowYear)}
        />
      </View>
      <View style={s.w(140)}>
        <HomeSlider
          min={0}
          max={100}
          defaultValue={hasCompletion ? leadingNumber(completion) : 0}
          cirBdColor="#1890FF"
          cirTextColor="#1890FF"
          cirText={hasCompletion ? completion : '0%'}
        />
        <Text style={[s.mt(4), s.fSize(11), s.color('#777777'), tabularDigits]}>
          本月目标达成(%)：
          <Text style={s.color('#FC5260')}>
            <LoadedFigure>{asSent(figures.currentMonthProportion)}</LoadedFigure>
          </Text>
          /<LoadedFigure>{asSent(figures.proportionTarget)}</LoadedFigure>
        </Text>
      </View>
    </FigureBox>
  );
}
