import { act, fireEvent, screen } from '@testing-library/react-native';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import SalesReturnReceiptXS from './SalesReturnReceiptXS';

test('ReturnForm: keeps the price of each line after a refusal when a product was sold at two prices', async () => {
  const params = { id: 0, type: '零售退货' };
  const { standin } = await openScreen(SalesReturnReceiptXS, {
    params,
    before({ world, faults }) {
      const order = world.orders.find(
        ({ sellerId, customerId, done }) => sellerId === 501 && !customerId && done.shipped,
      );
      const [line] = order?.lines ?? [];
      if (!order || !line) throw new Error('No sale was shipped');
      Object.assign(line, { price: 3000, quantity: 5, returned: 0 });
      order.lines = [line, { ...line, id: line.id + 1, price: 1999, quantity: 1 }];
      params.id = order.id;
      faults.add({ on: 'createReturnOrderInbound', refuse: '系统繁忙', times: 1 });
    },
  });
  await screen.findAllByText('正品退货数量');
  const [, , addToSecondLine] = screen.getAllByLabelText('增加');
  await act(async () => fireEvent.press(addToSecondLine as typeof screen.root));
  await press('确认入库');
  await screen.findByText('系统繁忙');
  await press('确认入库');
  const sentReturns = standin.sent('createReturnOrderInbound').map(({ fields }) => fields);
  const expected = { returnOrder: { returnItemList: [{ bprice: 1999, ordinaryQty: 1 }] } };
  expect(sentReturns).toMatchObject([expected, expected]);
});
