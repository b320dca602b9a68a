import { View } from 'react-native';
import { MainApiClient as api } from '../../api';
import type { FigureChanges } from '../../api/records/figures';
import { FiguresOf, joinedAnswers, LoadedFigure } from '../../components/screen/FiguresOf';
import { tabularDigits } from '../../components/screen/figures';
import { TitleMessage } from '../../components/screen/TitleMessage';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { CardChart } from './CardChart';
import { DashCard } from './DashCard';
import { asSent, leadingNumber, trendBy, withDecimals } from './figures';
import { StoreRing } from './HalfRing';
import { MonthAndYear } from './MonthAndYear';
import { pieOption } from './options';
import { Boxes, Change, Figure, FigureBox, Heading, HeadingText, Legend } from './parts';
import type { StoreProps } from './store';
import { useRequestQueue, useStoreFigures } from './useCardFigures';

/** Shows both changes as declines when the back end sends no figures. */
const declines: FigureChanges = { arrowMonth: 0, arrowYear: 0 };

const percentOf = (ratio: unknown) => asSent(ratio).split('%')[0] || '0';

/** One store's retail sales, and the shares of exclusive and high-end products in them. */
export function RetailSpe({ kdvShopCode }: StoreProps) {
  const enqueue = useRequestQueue();
  const retailFigures = useStoreFigures(kdvShopCode, api.exclusive_findRetailnd_GET, enqueue);
  const dedicatedFigures = useStoreFigures(
    kdvShopCode,
    api.exclusive_findDedicatedProductnd_GET,
    enqueue,
  );
  const midHighFigures = useStoreFigures(kdvShopCode, api.exclusive_findMidHighnd_GET, enqueue);
  const { value: retail } = retailFigures;
  const { value: dedicated } = dedicatedFigures;
  const { value: midHigh } = midHighFigures;
  const [high, low] = [midHigh?.midHighAmount || 0, midHigh?.midLowAmount || 0];

  return (
    <DashCard title="零售" answer={joinedAnswers(retailFigures, dedicatedFigures, midHighFigures)}>
      <FiguresOf answer={retailFigures}>
        <FigureBox style={[s.udr, s.ujb]}>
          <View style={s.uf1}>
            <Figure label="年度零售总额(万元)" value={asSent(retail?.year)} />
            <Change
              label="较去年 "
              text={asSent(retail?.chain)}
              trend={trendBy.flag(retail?.arrowMonth)}
            />
            <Text style={[s.fSize(11), s.lh(20), s.color('#777777')]}>
              其中本月{' '}
              <Text style={[s.fSize(13), s.fWeight('500'), s.color(palette.ink), tabularDigits]}>
                <LoadedFigure>{withDecimals(retail?.currentRetailTotalAmount)}</LoadedFigure>
              </Text>
            </Text>
          </View>
          <StoreRing
            completion={leadingNumber(retail?.completion)}
            colour="#18D1BC"
            caption="完成进度"
          />
        </FigureBox>
      </FiguresOf>
      <Heading>
        <HeadingText>本月专供产品明细</HeadingText>
        <TitleMessage
          title="专供产品明细"
          message="专供产品占比=本月专供产品零售额/月度实际零售额"
        />
      </Heading>
      <FiguresOf answer={dedicatedFigures}>
        <Boxes>
          <FigureBox style={s.uf1}>
            <Figure label="占比" value={percentOf(dedicated?.ratio)} unit="%" />
            <MonthAndYear {...(dedicated ?? declines)} />
          </FigureBox>
          <FigureBox style={s.uf1}>
            <Figure label="零售额(万元)" value={asSent(dedicated?.dedicatedRetailAmount)} />
          </FigureBox>
        </Boxes>
      </FiguresOf>
      <Heading>
        <HeadingText>本月中高端产品明细</HeadingText>
        <TitleMessage
          title="中高端产品明细"
          message="中高端产品占比=本月中高端产品零售额/月度实际零售额"
        />
      </Heading>
      <FiguresOf answer={midHighFigures}>
        <FigureBox style={[s.udr, s.ujb, s.uac]}>
          <View>
            <Figure label="占比" value={percentOf(midHigh?.midHighRatio)} unit="%" />
            <MonthAndYear {...(midHigh ?? declines)} />
          </View>
          <CardChart
            size={[100, 100]}
            option={pieOption([
              {
                name: '中低端',
                value: Math.trunc(leadingNumber(midHigh?.midLowRatio)),
                colour: '#727EFF',
              },
              {
                name: '中高端',
                value: Math.trunc(leadingNumber(midHigh?.midHighRatio)),
                colour: '#FF8A8A',
              },
            ])}
          />
          <View style={s.uSelfEnd}>
            <Legend colour="#FF8A8A" name="中高端" value={`${high}万`} />
            <Legend colour="#727EFF" name="中低端" value={`${low}万`} />
          </View>
        </FigureBox>
      </FiguresOf>
    </DashCard>
  );
}
