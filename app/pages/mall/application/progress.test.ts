import type { MerchantApplication } from '../../../api/records/merchants';
import { applicationSteps, mayOpenShop } from './progress';

const [created, checked, authorised, applied, finished] = [1, 2, 3, 4, 5].map(
  day => `2024-05-0${day} 09:30:00`,
);

const told = (application: MerchantApplication) =>
  applicationSteps(application).map(({ date, isRejected }) =>
    isRejected ? 'no' : date.slice(8, 10),
  );

const asked = { createdDate: created, checkTime: checked };
const through = { ...asked, flowStatusCode: 'release', authorTime: authorised };

test.each<[string, MerchantApplication, string[], boolean]>([
  ['is looked at', { intentionCustDto: { ...asked, flowStatusCode: 'active' } }, ['01'], false],
  ['is refused', { intentionCustDto: { ...asked, flowStatusCode: 'reject' } }, ['01', 'no'], false],
  ['may open a shop', { intentionCustDto: through }, ['01', '02', '03', '03'], true],
  [
    'has asked for its shop',
    { intentionCustDto: through, onlineShopDto: { createdDate: applied } },
    ['01', '02', '03', '03', '04'],
    false,
  ],
  [
    'does not get its shop',
    {
      intentionCustDto: through,
      onlineShopDto: { createdDate: applied, checkFinishTime: finished, checkStatus: 'reject' },
    },
    ['01', '02', '03', '03', '04', 'no'],
    false,
  ],
])('a merchant that %s', (_, application, steps, open) => {
  expect(told(application)).toEqual(Object.assign(Array(6).fill(''), steps));
  expect(mayOpenShop(application)).toBe(open);
});
