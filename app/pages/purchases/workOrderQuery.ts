import type { Check } from '../../ComponentLibrary';

/** The terms with which an end user's work orders are found. */
export interface Query {
  userName: string;
  userPhone: string;
  orderNumber: string;
}

export const emptyQuery: Query = { userName: '', userPhone: '', orderNumber: '' };

export const queryFields: [label: string, key: keyof Query][] = [
  ['用户姓名', 'userName'],
  ['用户手机号', 'userPhone'],
  ['订单号', 'orderNumber'],
];

/** Without any term, the request would return the work orders of all users. */
export const needsTerm: Check<Partial<Record<keyof Query, unknown>>> = [
  query => queryFields.every(([, key]) => !query[key]),
  '请至少输入一个查询条件进行查询',
];
