import { View } from 'react-native';
import { MainApiClient as api } from '../../api';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { DashCard } from './DashCard';
import { asSent, leadingNumber } from './figures';
import { StoreRing } from './HalfRing';
import { MonthAndYear } from './MonthAndYear';
import { Figure, FigureBox } from './parts';
import type { StoreProps } from './store';
import { useStoreFigures } from './useCardFigures';

/** The gross profit of one store in this month. */
export function GrossProfitSpe({ kdvShopCode }: StoreProps) {
  const answer = useStoreFigures(kdvShopCode, api.exclusive_findGrossProfitnd_GET);
  const profit = answer.value;
  return (
    <DashCard title="毛利" answer={answer}>
      <FigureBox style={[s.udr, s.ujb]}>
        <View style={s.uf1}>
          <Figure label="本月毛利总额(万元)" value={asSent(profit?.currentGrossTotalAmount)} />
          <MonthAndYear {...profit} />
        </View>
        <StoreRing completion={leadingNumber(profit?.rate)} colour="#FF8A8A" caption="完成进度" />
      </FigureBox>
    </DashCard>
  );
}
