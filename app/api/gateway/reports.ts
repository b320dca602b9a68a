/*
 * Declares queries for sales and stock figures, each with the type of its answer where the app
 * reads one. Reports take their filters as a second string after `userAccount`. Names in it such
 * as `date` aren't in the list in entrance.ts, so they don't count as outermost fields of the
 * request. Answers differ in shape: most put their figures in `report`, some in `data`.
 */
import { listOperation, operation } from '../operations';
import type {
  DistributionFigures,
  ReportValues,
  SalesFigures,
  StockChange,
  StockLevel,
} from '../records/figures';

/** Figures of sales and stock. */
export const reportOperations = {
  homepageSalesReport: operation('userAccount').gives<{ report: SalesFigures }>(),
  homepageNormalSalesReport: operation('userAccount'),
  normalSalesReport: operation(
    'userAccount',
    'queryStartTime queryEndTime dealerKdvCode materialGroupCode',
  ).gives<{ report?: { allAmount?: { totalAmount?: number; totalQty?: number } } }>(),
  salesStatsReport: operation('userAccount', 'materialGroupCode orgCode date').gives<{
    /**
     * Optional here, although `homepageSalesReport` declares the same figures as present, so
     * callers must handle its absence.
     */
    report?: SalesFigures;
  }>(),
  findTaojiInventoryTotal: listOperation(
    'model colour warehouseId invStatusId isLock dealerMaterialGroupFlag materialGroupCode materialGroupName wmrWarehouseType invStatusType invType bigQtyMin selectBom',
  ).gives<{ data?: { totalActQty?: number } }>(),
  salesCurrDateReport: operation(
    'userAccount',
    'storeCode date documentType materialGroupCode',
  ).gives<{ report?: { retailAmount?: number; retailQty?: number } }>(),
  salesCurrDateNormalReport: operation(
    'userAccount',
    'distributorCode date documentType materialGroupCode storeCode',
  ).gives<{ report?: DistributionFigures }>(),
  salesCategoryScaleReport: operation('userAccount', 'storeCode date documentType').gives<{
    /**
     * A plain list, whereas `salesCategoryMouthReport` has two, `reportAmount` and `reportQty`,
     * inside `data`.
     */
    report?: ReportValues[];
  }>(),
  salesCategoryMouthReport: operation(
    'userAccount',
    'storeCode distributorCode date documentType',
  ).gives<{ data?: Partial<Record<`report${'Amount' | 'Qty'}`, ReportValues[]>> }>(),
  invCurrMonthReport: operation('userAccount', 'materialGroupCode date wmrWarehouseType').gives<{
    report?: StockLevel[];
  }>(),
  invChangeEverydayReport: operation(
    'userAccount',
    'materialGroupCode date wmrWarehouseType',
  ).gives<{ report?: StockChange[] }>(),
};
