import type { EvaluationRecord } from '../../../api/records/evaluations';
import { formOf, isRated, isSilent, recordsOf } from './records';

const products = [
  { orderNo: 'B1', productId: 7, imageUrl: '', model: 'BCD-258' },
  { orderNo: 'B1', productId: '8', imageUrl: '', model: 'BCD-260' },
];
const media = { imgUrls: ['a'], videoUrls: ['v'] };
const kept: Partial<EvaluationRecord>[] = [
  {
    type: 1,
    productId: '7',
    orderNo: 'B1',
    remark: '好',
    remarkUrlEntity: media,
    scoreProduct: 10,
    scorePrice: 0,
    scoreProfit: '',
  },
  { type: 2, orderNo: 'B1', remark: '', scoreDelivery: 4, scorePackaging: '', scoreService: '5' },
];
const form = formOf(products, kept as EvaluationRecord[]);

test('a draft comes back to the product that it is about, and what was not rated stays open', () => {
  const [first, second] = form.products;
  expect(first).toMatchObject({ remark: '好', scoreProduct: 10, scorePrice: '', scoreProfit: '' });
  expect(second).toMatchObject({ remark: '', attachments: [], scoreProduct: '' });
  expect(form).toMatchObject({ scoreDelivery: 4, scorePackaging: '', scoreService: 5 });
});

test('it is sent as it stands, the delivery last; without stars only a draft', () => {
  const [first, second, delivery] = recordsOf(form, true);
  expect(first).toEqual({
    type: 1,
    productId: 7,
    orderNo: 'B1',
    remark: '好',
    remarkUrlEntity: media,
    draft: true,
    scoreProduct: 10,
    scorePrice: '',
    scoreProfit: '',
  });
  expect(second).toMatchObject({ productId: '8', type: 1 });
  expect(delivery).toMatchObject({ type: 2, scoreDelivery: 4, scorePackaging: '', draft: true });
  expect(recordsOf(form, false)[2]).toMatchObject({ scoreDelivery: 4, scorePackaging: '5' });
});

test.each([
  [{ scoreProduct: 8, scorePrice: 8, scoreProfit: 8 }, true, false],
  [{ scoreProduct: 8, scorePrice: 0, scoreProfit: 8 }, true, true],
  [{ scoreProduct: 8, scorePrice: 7, scoreProfit: 8, remark: '贵' }, true, false],
  [{ scoreProduct: 8, scorePrice: '', scoreProfit: 8 }, false, true],
] as const)('%p is rated: %p; it wants a reason: %p', (scores, rated, silent) => {
  const opinion = { ...formOf(products, []).products[0], ...scores } as (typeof form.products)[0];
  expect([isRated(opinion), isSilent(opinion)]).toEqual([rated, silent]);
});
