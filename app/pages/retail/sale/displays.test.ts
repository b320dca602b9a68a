import { saleMethods } from '../../../business/order/ways';
import { withDisplays } from './displays';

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
