import { backend } from '../../../test/backend';
import {
  cooperationTypes,
  type MerchantProductLine,
  newMerchant,
  registerMerchant,
} from './merchant';

const [agent, , distributor] = cooperationTypes;

test('registerMerchant: refuses a company that exists, and omits incomplete products', async () => {
  const standin = backend();
  const merchant = { ...(await newMerchant()), company: { key: '', name: '青岛蓝湾商贸有限公司' } };
  const lines: MerchantProductLine[] = [
    { id: '8', name: '电视', way: agent, money: '500' },
    { id: '7', name: '空调', way: agent },
    { id: '9', name: '冰箱', way: distributor, money: '300' },
  ];
  await expect(registerMerchant(merchant, lines)).resolves.toMatch(
    /interestedMerchants\.nd\?id=\d+$/,
  );
  const [sent] = standin.sent('saveIntentionCustApply');
  expect(sent?.fields).toMatchObject({
    r_companyFullName: '青岛蓝湾商贸有限公司',
    r_custinfoDetails: '电视-8-17451-500,冰箱-9-17453-300',
  });
  expect(sent?.fields).not.toHaveProperty('r_province');
  await expect(registerMerchant(merchant, lines)).rejects.toThrow('公司重复');
  expect(standin.sent('IntentionCust/apply.htm')).toHaveLength(1);
});
