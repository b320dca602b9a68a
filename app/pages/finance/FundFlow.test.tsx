import { screen, waitFor } from '@testing-library/react-native';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import FundFlow from './FundFlow';

test('FundFlow: loads the movements of the chosen account, organisation and credit range', async () => {
  const { standin } = await openScreen(FundFlow, { account: 'agent' });
  const latestFields = () => standin.sent('flowBalance.nd').at(-1)?.fields;
  await screen.findByText('澜岳冰箱销售公司 · 冰箱');
  expect(latestFields()).toMatchObject({
    mdmCode: '888002001',
    orgCode: 'LY10',
    creditRange: 'BX',
    inOutType: '',
    djFlag: '2',
    voucher: '',
    businessType: '',
  });
  expect(standin.calls.filter(({ name }) => name.includes('/balance/'))).toHaveLength(3);

  // Another organisation has other credit ranges. The first of them is then chosen.
  await press('筛选');
  await press('澜岳空调销售公司');
  await press('仅查看合作关系');
  await press('确定');
  await screen.findByText('澜岳空调销售公司 · 空调');
  expect(latestFields()).toMatchObject({ orgCode: 'LY30', creditRange: 'KT', djFlag: '1' });

  await press('筛选');
  await press('重置');
  await waitFor(() => expect(latestFields()).toMatchObject({ orgCode: 'LY10', djFlag: '2' }));
});

test('FundFlow: is empty for a dealer without organisations', async () => {
  await openScreen(FundFlow, {
    before({ world }) {
      world.organisations = [];
    },
  });
  await screen.findByText('暂无资金账单哦~');
});
