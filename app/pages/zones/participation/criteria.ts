import dayjs from 'dayjs';
import { purchaseLists } from '../../../api/lookups';
import { choice, dateRange, text } from '../../../ComponentLibrary';

/** Filters that all lists of claims share. */
export const supplierCriterion = choice('供应商', 'orgId', () => purchaseLists('organisations'));
export const groupCriterion = choice('物料组', 'matkl', () => purchaseLists('groups'));
export const modelCriterion = text('产品型号', 'productModel', { placeholder: '请输入产品型号' });
export const claimDateCriterion = dateRange('抢购日期', 'startDate', 'endDate', {
  initial: () => ({ end: dayjs() }),
});
export const validityCriterion = choice('是否有效', 'status', { 0: '是', 1: '否' });

export const nameCriterion = (label: string) =>
  text(label, 'activityName', { placeholder: '请输入活动名称/活动编码' });
