import { View } from 'react-native';
import { MainApiClient as api } from '../../../api';
import { AtomicStyles as s } from '../../../core/AtomicStyles';
import { DashCard } from './DashCard';
import { asSent, fixed, lead } from './figures';
import { HalfRing } from './HalfRing';
import { MonthAndYear } from './MonthAndYear';
import { Box, Figure } from './parts';
import { type Changes, knobOf, type StoreProps } from './store';
import { useStoreFigures } from './useStoreFigures';

interface Profit extends Changes {
  currentGrossTotalAmount?: string;
  rate?: string;
}

/** What one store earned this month. */
export function GrossProfitSpe({ kdvShopCode }: StoreProps) {
  const profit = useStoreFigures<Profit>(
    kdvShopCode,
    api.exclusive_findGrossProfitnd_GET,
    'grossProfit',
  );
  const rate = lead(profit?.rate);
  return (
    <DashCard title="毛利">
      <Box style={[s.udr, s.ujb]}>
        <View style={s.uf1}>
          <Figure label="本月毛利总额(万元)" value={asSent(profit?.currentGrossTotalAmount)} />
          <MonthAndYear {...profit} />
        </View>
        <HalfRing
          arc={rate}
          knob={knobOf(rate)}
          colour="#FF8A8A"
          figure={rate ? fixed(rate) : '0'}
          percent={rate !== 0}
          caption="完成进度"
        />
      </Box>
    </DashCard>
  );
}
