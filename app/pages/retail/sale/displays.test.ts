import { backend, signIn } from '../../../../test/backend';
import { saleMethods } from '../../../business/order/deliveryMethods';
import { applyDisplayRules, selectInstallation } from './displays';

const [delivery, deliveryWithInstallation] = saleMethods([
  { id: 1, code: '04', check: 1 },
  { id: 2, code: '08', check: 0 },
]);
const reply = { configAddress: 1 };

test('selectInstallation: selects delivery with installation if it is available', () => {
  if (!delivery || !deliveryWithInstallation) throw new Error('Nothing is offered');
  expect(selectInstallation([delivery, deliveryWithInstallation], reply)).toEqual([
    { ...delivery, check: 0 },
    { ...deliveryWithInstallation, check: 1, display: true },
  ]);
  expect(selectInstallation([delivery], reply)).toEqual([delivery]);
  const message = '该地区暂不支持送装';
  expect(
    selectInstallation([delivery, deliveryWithInstallation], { configAddress: '0', message }),
  ).toEqual([delivery, { ...deliveryWithInstallation, msg: message }]);
});

test("applyDisplayRules: keeps the methods if the rules can't be loaded", async () => {
  if (!delivery || !deliveryWithInstallation) throw new Error('Nothing is offered');
  const standin = backend();
  await signIn(standin);
  standin.faults.add({ on: 'isSxProduct', refuse: '系统繁忙' });
  const query = { productIdList: [1], provinceId: '37', cityId: '3702' };
  expect(await applyDisplayRules([delivery, deliveryWithInstallation], query)).toEqual([
    delivery,
    deliveryWithInstallation,
  ]);
});
