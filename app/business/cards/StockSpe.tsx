import { MainApiClient as api } from '../../api';
import { TitleMessage } from '../../components/screen/TitleMessage';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { DashCard } from './DashCard';
import { asSent } from './figures';
import { MonthAndYear } from './MonthAndYear';
import { Boxes, Figure, FigureBox } from './parts';
import type { StoreProps } from './store';
import { useStoreFigures } from './useCardFigures';

/** Turnover days and size of one store's stock. */
export function StockSpe({ kdvShopCode }: StoreProps) {
  const answer = useStoreFigures(kdvShopCode, api.exclusive_findInventoryTurnovernd_GET);
  const stock = answer.value;
  return (
    <DashCard
      title="库存"
      answer={answer}
      titleHelp={
        <TitleMessage
          title="库存"
          message="库存周转天数=(月度库存均值/月度零售额)*30"
          style={s.ml(-8)}
        />
      }
    >
      <Boxes>
        <FigureBox style={s.uf1}>
          <Figure label="库存周转天数" value={asSent(stock?.turnoverDays)} />
          <MonthAndYear
            chain={stock?.chainDay}
            arrowMonth={stock?.arrowChainDay}
            year={stock?.yearDay}
            arrowYear={stock?.arrowYearDay}
          />
        </FigureBox>
        <FigureBox style={s.uf1}>
          <Figure label="库存数量(台)" value={asSent(stock?.turnoverNum)} />
          <MonthAndYear
            chain={stock?.chainNum}
            arrowMonth={stock?.arrowChainNum}
            year={stock?.yearNum}
            arrowYear={stock?.arrowYearNum}
          />
        </FigureBox>
      </Boxes>
    </DashCard>
  );
}
