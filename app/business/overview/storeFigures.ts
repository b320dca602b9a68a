import dayjs from 'dayjs';
import { MainApiClient as api, ask, dms } from '../../api';
import type { TurnoverDay } from '../../api/records/figures';
import { byKey } from '../../core/CommonUtils';
import type { Trend } from '../cards/figures';

/** What one store did this month: to other dealers, from the maker, to people. */
export interface StoreFigures {
  dmsTotalAmount: number;
  dmsTotalQty: number;
  kdvTotalAmount: number;
  kdvTotalQty: number;
  salesTotalAmount: number;
  salesTotalAmountTB: string;
  salesTotalQty: number;
  salesTotalQtyTB: string;
  /** Nothing when yesterday isn't known. */
  turnoverDays?: number;
  turnoverAmount: number;
}

/** Changes have their sign in front; without one they are neither a rise nor a decline. */
export function signOf(change: string): Trend {
  if (change.startsWith('+')) return 'rise';
  return change.startsWith('-') ? 'decline' : undefined;
}

export function turnoverOf(days: TurnoverDay[] = []): number | undefined {
  if (!days.length) return 0;
  const yesterday = dayjs().subtract(1, 'day').format('YYYYMMDD');
  return byKey(days, yesterday, 'dayDt')?.dayQty;
}

const stockTerms = Object.fromEntries(
  [
    'model colour warehouseId invStatusId isLock dealerMaterialGroupFlag materialGroupCode',
    'materialGroupName wmrWarehouseType invStatusType invType bigQtyMin',
  ]
    .flatMap(names => names.split(' '))
    .map(name => [name, '']),
);

/** Asks for one after the other: the reports are heavy work for the back ends. */
export async function loadStoreFigures(month: string): Promise<StoreFigures> {
  const span = { queryStartTime: month, queryEndTime: month };
  const distributed = await dms('normalSalesReport', {
    terms: { ...span, dealerKdvCode: '', materialGroupCode: '' },
  });
  const bought = await ask(api.purchaseStatement_findPurchaseReportnd_GET, {
    ...span,
    orgId: '',
    materialGroupId: '',
  });
  const sold = await dms('salesStatsReport', {
    terms: { materialGroupCode: '', orgCode: '', date: month },
  });
  const turnover = await ask(api.fast_userReport_reportTurnoverDetailnd_POST, {
    dataDate: dayjs().format('YYYY-MM-DD'),
  });
  const stock = await dms('findTaojiInventoryTotal', {
    terms: { ...stockTerms, selectBom: false },
    page: { pageNo: 1, pageSize: 10, sortName: '', sortOrder: '' },
  });
  const { allAmount } = distributed.report ?? {};
  const { salesRetailAmount: amount, salesRetailQuantity: quantity } = sold.report ?? {};
  return {
    dmsTotalAmount: allAmount?.totalAmount ?? 0,
    dmsTotalQty: allAmount?.totalQty ?? 0,
    kdvTotalAmount: bought?.purchaseTotalAmount ?? 0,
    kdvTotalQty: bought?.purchaseTotalNum ?? 0,
    salesTotalAmount: amount?.count ?? 0,
    salesTotalAmountTB: `${amount?.TB ?? 0}`,
    salesTotalQty: quantity?.count ?? 0,
    salesTotalQtyTB: `${quantity?.TB ?? 0}`,
    turnoverDays: turnoverOf(turnover),
    turnoverAmount: stock.data?.totalActQty ?? 0,
  };
}
