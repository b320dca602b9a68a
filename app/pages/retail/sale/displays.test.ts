import { backend, signIn } from '../../../../test/backend';
import { saleMethods } from '../../../business/order/deliveryMethods';
import { forDisplay, withDisplays } from './displays';

const [stored, installed] = saleMethods([
  { id: 1, code: '04', check: 1 },
  { id: 2, code: '08', check: 0 },
]);
const told = { configAddress: 1 };

test('goods for display are installed on delivery, and only then sent as such', () => {
  if (!stored || !installed) throw new Error('Nothing is offered');
  expect(withDisplays([stored, installed], told)).toEqual([
    { ...stored, check: 0 },
    { ...installed, check: 1, display: true },
  ]);
  expect(withDisplays([stored], told)).toEqual([stored]);
  const message = '该地区暂不支持送装';
  expect(withDisplays([stored, installed], { configAddress: '0', message })).toEqual([
    stored,
    { ...installed, msg: message },
  ]);
});

test('a refusal to say so leaves the ways of delivery as they are', async () => {
  if (!stored || !installed) throw new Error('Nothing is offered');
  const standin = backend();
  await signIn(standin);
  standin.faults.add({ on: 'isSxProduct', refuse: '系统繁忙' });
  const asked = { productIdList: [1], provinceId: '37', cityId: '3702' };
  expect(await forDisplay([stored, installed], asked)).toEqual([stored, installed]);
});
