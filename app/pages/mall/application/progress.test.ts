import type { MerchantApplication } from '../../../api/records/merchants';
import { applicationSteps, mayOpenShop } from './progress';

const [created, checked, authorised, applied, finished] = [1, 2, 3, 4, 5].map(
  day => `2024-05-0${day} 09:30:00`,
);

const stepDates = (application: MerchantApplication) =>
  applicationSteps(application).map(({ date, isRejected }) =>
    isRejected ? 'no' : date.slice(8, 10),
  );

const submitted = { createdDate: created, checkTime: checked };
const approved = { ...submitted, flowStatusCode: 'release', authorTime: authorised };

test.each<[string, MerchantApplication, string[], boolean]>([
  [
    'application under review',
    { intentionCustDto: { ...submitted, flowStatusCode: 'active' } },
    ['01'],
    false,
  ],
  [
    'rejected application',
    { intentionCustDto: { ...submitted, flowStatusCode: 'reject' } },
    ['01', 'no'],
    false,
  ],
  ['approved application', { intentionCustDto: approved }, ['01', '02', '03', '03'], true],
  [
    'shop under review',
    { intentionCustDto: approved, onlineShopDto: { createdDate: applied } },
    ['01', '02', '03', '03', '04'],
    false,
  ],
  [
    'rejected shop',
    {
      intentionCustDto: approved,
      onlineShopDto: { createdDate: applied, checkFinishTime: finished, checkStatus: 'reject' },
    },
    ['01', '02', '03', '03', '04', 'no'],
    false,
  ],
])('applicationSteps, mayOpenShop: %s', (_, application, steps, canOpen) => {
  expect(stepDates(application)).toEqual(Object.assign(Array(6).fill(''), steps));
  expect(mayOpenShop(application)).toBe(canOpen);
});
