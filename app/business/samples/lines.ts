import type { Id } from '../../api/records/common';
import type { SampleLine } from '../../api/records/samples';
import { dayOf, today } from '../../components/dayOf';
import { type Regions, regionsIn } from '../../components/region/cascade';
import { palette } from '../../core/palette';

const [teal, orange, red] = [palette.accent, palette.waiting, palette.alert];

const states: Record<string, [name: string, colour: string]> = {
  DYJ: ['待上样', orange],
  SHZ: ['上样中', red],
  YBH: ['已驳回', red],
};

type State = [name: string, colour: string];

/**
 * The name and colour of a machine's state. `isOwn`: it wasn't bought for display, so its end date
 * doesn't count.
 */
export function sampleState(line: SampleLine, isOwn?: boolean): State {
  const { storeOrderStatus: status, isYjDown, qvzSyEndDate: end } = line;
  if (status === 'TJSB') return [isOwn ? '上样失败' : '撤样失败', red];
  if (status !== 'YWC') return states[status] ?? ['', teal];
  if (isYjDown === 'T') return ['撤样中', red];
  const isOver = !isOwn && end && end < today();
  return isOver ? ['待撤样', orange] : ['已上样', teal];
}

/** A machine on display, as the pages for repairs need it. */
export interface RepairedMachine extends Regions {
  yjid?: Id;
  orgCode?: string;
  store: { id?: Id; fullName?: string };
  userAddress?: string;
  productName: string;
  /** The day since which it is on display. */
  productDate?: string;
  machineCode?: string;
}

export const machineOf = (line: SampleLine): RepairedMachine => ({
  yjid: line.sourceStockId,
  orgCode: line.fgsCode,
  ...regionsIn(line),
  store: { id: line.storeCode, fullName: line.storeName },
  userAddress: line.address,
  productName: line.modeName,
  productDate: line.qvzSyStartDate || dayOf(line.startDate),
});
