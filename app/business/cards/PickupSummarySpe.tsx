import { View } from 'react-native';
import { MainApiClient as api } from '../../api';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { DashCard } from './DashCard';
import { asSent, leadingNumber, trendBy } from './figures';
import { StoreRing } from './HalfRing';
import { MonthAndYear } from './MonthAndYear';
import { Figure, FigureBox } from './parts';
import type { StoreProps } from './store';
import { useStoreFigures } from './useCardFigures';

/** One store's purchases in this month. */
export function PickupSummarySpe({ kdvShopCode }: StoreProps) {
  const answer = useStoreFigures(kdvShopCode, api.exclusive_findDeliverynd_GET);
  const pickup = answer.value;
  return (
    <DashCard title="提货汇总" answer={answer}>
      <FigureBox style={[s.udr, s.ujb, s.bgColor('#F3FBFD')]}>
        <View style={s.uf1}>
          <Figure label="本月提货总额(万元)" value={asSent(pickup?.currentMonthTotal)} />
          <MonthAndYear {...pickup} trend={trendBy.flagOrDecline} />
        </View>
        <StoreRing
          completion={leadingNumber(pickup?.completion)}
          format={String}
          colour="#1890FF"
          caption="提货完成率"
        />
      </FigureBox>
    </DashCard>
  );
}
