import { View } from 'react-native';
import { MainApiClient as api } from '../api';
import { CardChart } from '../business/cards/CardChart';
import { DashCard } from '../business/cards/DashCard';
import { asSent, trendBy } from '../business/cards/figures';
import { stockColours, stockOption } from '../business/cards/options';
import { Change, Figure, FigureBox, Legend } from '../business/cards/parts';
import { useMonthFigures } from '../business/cards/useCardFigures';
import { AtomicStyles as s } from '../core/AtomicStyles';
import { NavigationService } from '../core/NavigationService';

const openReport = () => NavigationService.open('Repertoryreport');

/** The dealer's total stock, in three groups. */
export function Stock() {
  const answer = useMonthFigures(api.evaluation__findOperationCenter_inventorynd_GET);
  const stock = answer.value;
  const groups = stock?.inventoryList?.slice(0, 3) ?? [];
  const option = stockOption(
    groups.map(({ count }) => count),
    asSent(stock?.inventoryTotalNum),
  );
  return (
    <DashCard title="库存" answer={answer} onPress={openReport}>
      <FigureBox onPress={openReport} style={[s.udr, s.uac, s.ujb]}>
        <View style={s.uf1}>
          <Figure label="库存周转天数(天)" value={asSent(stock?.turnoverDays)} />
          <Change
            label="较上月 "
            text={asSent(stock?.compareLastMonth)}
            trend={trendBy.flagOrDecline(stock?.arrowMonth)}
          />
          {groups.map(({ name = '', count }, index) => (
            <Legend
              key={index}
              colour={stockColours[index] ?? ''}
              name={name}
              value={String(count ?? '')}
            />
          ))}
        </View>
        <CardChart option={option} size={[135, 135]} />
      </FigureBox>
    </DashCard>
  );
}
