import { BuyBar, type BuyBarProps, Tick } from '../../ComponentLibrary';
import type { Selection } from './useSelection';

interface Props<Row> extends BuyBarProps {
  /** Without them there is nothing to look at alone. */
  picks?: Pick<Selection<Row>, 'only' | 'look'>;
}

/** Below a list from which goods are picked: those can be looked at alone. */
export const PickBar = <Row,>({ picks, ...bar }: Props<Row>) => (
  <BuyBar {...bar}>
    {picks && <Tick label="查看已选" on={!!picks.only} onPress={() => picks.look(!picks.only)} />}
  </BuyBar>
);
