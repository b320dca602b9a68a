import type { Check } from '../../ComponentLibrary';

/** By what the service's work orders for an end user are found. */
export interface Query {
  userName: string;
  userPhone: string;
  orderNumber: string;
}

export const anybody: Query = { userName: '', userPhone: '', orderNumber: '' };

export const workOrderQuestions: [label: string, key: keyof Query][] = [
  ['用户姓名', 'userName'],
  ['用户手机号', 'userPhone'],
  ['订单号', 'orderNumber'],
];

/** Without any term everybody's would be asked for. */
export const needsOne: Check<Partial<Record<keyof Query, unknown>>> = [
  query => workOrderQuestions.every(([, key]) => !query[key]),
  '请至少输入一个查询条件进行查询',
];
