import type { ReportValues } from '../../api/records/figures';

const isRecord = (part: unknown) => !!part && typeof part === 'object';

/** Turns an answer into rows: it may be a list, a single record, or empty. */
export const recordsIn = (answer?: ReportValues | ReportValues[]): ReportValues[] =>
  [answer].flat().filter(isRecord) as ReportValues[];

/** Column titles for the back ends' fields. They contain the unit if the values have none. */
const titles: Record<string, string> = {
  name: '名称',
  amount: '金额(万元)',
  qty: '数量(台)',
  ratio: '占比',
  dedicatedAmount: '专供机(万元)',
  midHighAmount: '高中端(万元)',
  orderNum: '订单数',
  averagePrice: '均价(元)',

  annualTarget: '年度目标(个)',
  annualAccomplish: '当前完成(个)',
  networkIncreaseCompletion: '完成率',
  monthRateTarget: '本月目标',
  monthRateCompletion: '当前达成',
  singleOutputTarget: '本月目标(万元)',
  singleOutput: '当前产出(万元)',
  monthSingleOutputCompletion: '完成率',
  proportionTarget: '目标占比(%)',
  currentMonthProportion: '本月占比(%)',
  completion: '完成率',
  compareLastMonth: '较上月',
  compareLastYear: '较去年',

  areaName: '区域',
  coverageTarget: '目标(个)',
  coverageNum: '已覆盖(个)',
  rate: '完成率',
  userName: '业务员',
  distributeNum: '分销商(个)',
  distributeRunNum: '已跑动(个)',
  distributeRunRate: '跑动率',
  sinkNum: '下沉门店(个)',
  sinkRunNum: '已跑动(个)',
  sinkRunRate: '跑动率',
  payAmount: '回款额(万元)',
  deliveryAmount: '提货额(万元)',
  costAmount: '成本(万元)',
  grossProfit: '毛利(万元)',
  grossProfitRate: '毛利率',
};

/** The fields that contain the direction of a comparison: 1 means a rise. */
const arrows: Record<string, string> = {
  compareLastMonth: 'arrowMonth',
  compareLastYear: 'arrowYear',
};
const isArrow = (field: string) => Object.values(arrows).includes(field);

function cellText(row: ReportValues, field: string) {
  const value = row[field];
  const direction = row[arrows[field] ?? ''];
  if (value === undefined || value === '') return '--';
  return direction === undefined ? `${value}` : `${Number(direction) === 1 ? '↑' : '↓'} ${value}`;
}

/**
 * The columns of records without a fixed layout. Fields that are missing in `titles` are shown by
 * their own names.
 */
export const columnsOf = (rows: ReportValues[]) =>
  [...new Set(rows.flatMap(Object.keys))]
    .filter(field => !isArrow(field) && !rows.some(row => isRecord(row[field])))
    .map(field => ({
      title: titles[field] ?? field,
      value: (row: ReportValues) => cellText(row, field),
    }));
