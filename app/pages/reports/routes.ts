import { page } from '../../core/router/registry';

const storeSales = () => import('./StoreSalesReport');

export const reportRoutes = {
  /** 年度报告 */
  AnnualReport: page(() => import('./AnnualReport')),
  /** 渠道分销报表 */
  ChannelDistributionReport: page(() => import('./ChannelDistributionReport')),
  /** 核心职能评价 */
  CoreFunctionEvaluation: page(() => import('./CoreFunctionEvaluation')),
  /** 毛利: gross profit by material group */
  GrossProfitDetail: page<{ selectType: number; selectDate: string }>(
    () => import('./GrossProfitDetail'),
  ),
  /** 门店销售报表: the same page, as `SalesSummary` opens it */
  Marketreport: page(storeSales),
  /** 提货: purchases compared with their targets */
  PickupDetail: page<{ selectType: number; selectDate: string }>(() => import('./PickupDetail')),
  /** 采购报表 */
  PurchaseReport: page(() => import('./PurchaseReport')),
  /** 澜岳专卖店年度报告 */
  ReportOfAnnual: page(() => import('./ReportOfAnnual')),
  /** 库存报表 */
  Repertoryreport: page(() => import('./Repertoryreport')),
  /** 销售: sales compared with their targets */
  SalesEvaluationDetail: page<{ selectType: number; selectDate: string }>(
    () => import('./SalesEvaluationDetail'),
  ),
  /** 产品销售结构报表, 毛利率报表, 市场覆盖率表, 动销率报表, 运营计划达成情况表 */
  SpecialtyReportDetail: page<import('./specialty').InitialData & { type: string }>(
    () => import('./SpecialtyReportDetail'),
  ),
  /** 门店销售报表 */
  StoreSalesReport: page(storeSales),
  /** 分销网络净增, 销售结构, 回款提货额 …: one of the maker's indicators for dealers */
  reportFormDetails: page<{ type: string }>(() => import('./ReportFormDetails')),
};
