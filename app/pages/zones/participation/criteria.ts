import dayjs from 'dayjs';
import { purchaseLists } from '../../../api/lookups';
import { choice, dateRange, text } from '../../../ComponentLibrary';

/** The filters of all lists of participations. */
export const supplierCriterion = choice('供应商', 'orgId', () => purchaseLists('organisations'));
export const groups = choice('物料组', 'matkl', () => purchaseLists('groups'));
export const model = text('产品型号', 'productModel', { placeholder: '请输入产品型号' });
export const claimDays = dateRange('抢购日期', 'startDate', 'endDate', {
  initial: () => ({ end: dayjs() }),
});
export const validityCriterion = choice('是否有效', 'status', { 0: '是', 1: '否' });

export const nameCriterion = (label: string) =>
  text(label, 'activityName', { placeholder: '请输入活动名称/活动编码' });
