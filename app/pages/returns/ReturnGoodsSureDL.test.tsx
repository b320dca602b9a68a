import { screen } from '@testing-library/react-native';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import ReturnGoodsSureDL from './ReturnGoodsSureDL';

test.each([
  ['sends how many pieces were sold', 'shippedBqty', '4'],
  ['leaves the remaining quantity empty', 'receivedQtyNew', '\\"\\"'],
])('ReturnGoodsSureDL: receives a return if the gateway %s', async (_, field, value) => {
  const params = { obj: { returnId: 0 } };
  await openScreen(ReturnGoodsSureDL, {
    account: 'agent',
    params,
    before(standin) {
      const { world, fetch } = standin;
      const sent = world.returns.find(({ lines: [line] }) => line?.sent && !line.takenIn);
      params.obj.returnId = sent?.id ?? 0;
      standin.fetch = async request => {
        const answer = await (await fetch(request)).text();
        return new Response(answer.replace(RegExp(`(?<=${field}\\\\":)\\d+`, 'g'), value));
      };
    },
  });
  await screen.findByText('正品退货数量');
  await press('增加');
  await press('确认入库');
  expect(await screen.findByText('退货入库成功')).toBeOnTheScreen();
});
