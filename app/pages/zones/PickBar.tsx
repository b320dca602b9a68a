import { BuyBar, type BuyBarProps, Tick } from '../../ComponentLibrary';
import type { Selection } from './useSelection';

interface Props<Row> extends BuyBarProps {
  /** If missing, there is no switch. */
  picks?: Pick<Selection<Row>, 'only' | 'showOnlyPicked'>;
}

/** Buy bar with a switch that shows only the selected goods. */
export const PickBar = <Row,>({ picks, ...bar }: Props<Row>) => (
  <BuyBar {...bar}>
    {picks && (
      <Tick label="查看已选" on={!!picks.only} onPress={() => picks.showOnlyPicked(!picks.only)} />
    )}
  </BuyBar>
);
