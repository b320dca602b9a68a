/*
 * Checks the way from stored drafts to form values and back to records, then the two tests on a
 * product's scores. One form, built from the fixtures below, serves the first two tests.
 */
import type { EvaluationRecord } from '../../../api/records/evaluations';
import { formOf, isRated, lacksReason, recordsOf } from './records';

/**
 * One id is a number and one a string, as both kinds must find their record.
 */
const products = [
  { orderNo: 'B1', productId: 7, imageUrl: '', model: 'BCD-258' },
  { orderNo: 'B1', productId: '8', imageUrl: '', model: 'BCD-260' },
];
const media = { imgUrls: ['a'], videoUrls: ['v'] };
/**
 * Only the first product has a draft, whose id '7' has to match the number 7. The scores mix
 * numbers, a string, 0 and empty strings.
 */
const storedRecords: Partial<EvaluationRecord>[] = [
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
const form = formOf(products, storedRecords as EvaluationRecord[]);

test('formOf: fills in the stored drafts, and leaves missing scores empty', () => {
  const [first, second] = form.products;
  // The stored price of 0 comes back empty.
  expect(first).toMatchObject({ remark: '好', scoreProduct: 10, scorePrice: '', scoreProfit: '' });
  expect(second).toMatchObject({ remark: '', attachments: [], scoreProduct: '' });
  expect(form).toMatchObject({ scoreDelivery: 4, scorePackaging: '', scoreService: 5 });
});

test('recordsOf: puts the delivery last, and replaces its missing scores by 5 unless it is a draft', () => {
  const [first, second, delivery] = recordsOf(form, true);
  // Compared in full, so an extra property, such as the whole product, would fail.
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
  // A given score stays a number, while the replacement is the string '5'.
  expect(recordsOf(form, false)[2]).toMatchObject({ scoreDelivery: 4, scorePackaging: '5' });
});

// A chosen 0 counts as rated, an empty score doesn't. Both are at most 7 as numbers, so both lack
// a reason; the remark in the third case supplies one.
test.each([
  [{ scoreProduct: 8, scorePrice: 8, scoreProfit: 8 }, true, false],
  [{ scoreProduct: 8, scorePrice: 0, scoreProfit: 8 }, true, true],
  [{ scoreProduct: 8, scorePrice: 7, scoreProfit: 8, remark: '贵' }, true, false],
  [{ scoreProduct: 8, scorePrice: '', scoreProfit: 8 }, false, true],
] as const)('isRated, lacksReason: for %p return %p and %p', (scores, rated, silent) => {
  const evaluation = {
    ...formOf(products, []).products[0],
    ...scores,
  } as (typeof form.products)[0];
  expect([isRated(evaluation), lacksReason(evaluation)]).toEqual([rated, silent]);
});
