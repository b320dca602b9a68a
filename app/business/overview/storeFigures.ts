import dayjs from 'dayjs';
import { MainApiClient as api, ask, dms } from '../../api';
import type { TurnoverDay } from '../../api/records/figures';
import { today } from '../../components/dayOf';
import { byKey } from '../../core/CommonUtils';
import type { Trend } from '../cards/figures';

/**
 * A store's figures in one month: sales to other dealers (dms), purchases (kdv), and retail sales.
 */
export interface StoreFigures {
  dmsTotalAmount: number;
  dmsTotalQty: number;
  kdvTotalAmount: number;
  kdvTotalQty: number;
  salesTotalAmount: number;
  salesTotalAmountTB: string;
  salesTotalQty: number;
  salesTotalQtyTB: string;
  /** Missing if there is no value for yesterday. */
  turnoverDays?: number;
  turnoverAmount: number;
}

/** Only a sign marks a rise or a decline: "4%" is neither. */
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

/**
 * The requests are sent one after the other, because these reports are heavy work for the back
 * ends.
 */
export async function loadStoreFigures(month: string): Promise<StoreFigures> {
  const months = { queryStartTime: month, queryEndTime: month };
  const distribution = await dms('normalSalesReport', {
    terms: { ...months, dealerKdvCode: '', materialGroupCode: '' },
  });
  const purchases = await ask(api.purchaseStatement_findPurchaseReportnd_GET, {
    ...months,
    orgId: '',
    materialGroupId: '',
  });
  const retail = await dms('salesStatsReport', {
    terms: { materialGroupCode: '', orgCode: '', date: month },
  });
  const turnover = await ask(api.fast_userReport_reportTurnoverDetailnd_POST, {
    dataDate: today(),
  });
  const stock = await dms('findTaojiInventoryTotal', {
    terms: { ...stockTerms, selectBom: false },
    page: { pageNo: 1, pageSize: 10, sortName: '', sortOrder: '' },
  });
  const { allAmount } = distribution.report ?? {};
  const { salesRetailAmount: amount, salesRetailQuantity: quantity } = retail.report ?? {};
  return {
    dmsTotalAmount: allAmount?.totalAmount ?? 0,
    dmsTotalQty: allAmount?.totalQty ?? 0,
    kdvTotalAmount: purchases?.purchaseTotalAmount ?? 0,
    kdvTotalQty: purchases?.purchaseTotalNum ?? 0,
    salesTotalAmount: amount?.count ?? 0,
    salesTotalAmountTB: `${amount?.TB ?? 0}`,
    salesTotalQty: quantity?.count ?? 0,
    salesTotalQtyTB: `${quantity?.TB ?? 0}`,
    turnoverDays: turnoverOf(turnover),
    turnoverAmount: stock.data?.totalActQty ?? 0,
  };
}
