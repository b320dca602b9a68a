import { limitTest, settle, typeInRange, typeWithLimits } from './typedQuantity';

const line = (model: string, xssl: number | string) => ({ data: { model }, xssl });
const limits = { limitSingleQuantityMessage: '单个型号超限', limitTotalMessage: '总数超限' };

const oneModel = {
  ...limits,
  model: 'BCD',
  limitData: [line('BCD', '2'), line('BCD', 3)],
  limitSingleQuantity: 5,
};
const threeModels = {
  ...limits,
  model: 'C',
  limitData: [line('A', 4), line('B', 3), line('C', 3)],
  limitTotal: 10,
};

test('limitTest: counts all lines of the order', () => {
  expect(limitTest(1, oneModel)).toBe('单个型号超限');
  expect(limitTest(1, threeModels)).toBe('总数超限');
  expect(limitTest(1, { ...oneModel, limitSingleQuantity: 0 })).toBeUndefined();
  expect(limitTest(1, { ...oneModel, model: undefined })).toBeUndefined();
});

test('typeWithLimits: counts the new quantity of the line instead of the old one, for both limits', () => {
  expect(typeWithLimits('3', { ...oneModel, value: 3 })).toEqual({ text: '3', quantity: 3 });
  expect(typeWithLimits('4', { ...oneModel, value: 3 }).refused).toBeTruthy();
  expect(typeWithLimits('2', { ...threeModels, value: 3 }).quantity).toBe(2);
});

test('typeWithLimits, typeInRange: correct a high quantity at once, but wait for more digits of a low one', () => {
  const range = { value: 13, min: 10, max: 20 };
  expect(typeWithLimits('', range)).toEqual({ text: '', quantity: 10 });
  expect(typeWithLimits('1', range)).toEqual({ text: '1', quantity: 10 });
  expect(typeWithLimits('9a9', range)).toEqual({ text: '20', quantity: 20 });
  expect(typeWithLimits('7', { value: 1, min: 1, max: 0 }).quantity).toBe(1);
  expect(typeInRange('99', range)).toEqual({ text: '20' });
  expect(typeInRange('12', range)).toEqual({ text: '12', quantity: 12 });
  expect(typeInRange('1', range)).toEqual({ text: '1' });
  expect(typeInRange('x', range)).toEqual({ text: '' });
});

test.each([
  ['', { min: 2 }, 2],
  ['', {}, 7],
  ['1.5', {}, 1],
  ['-4', { min: 0 }, 0],
  ['30', { min: 1, max: 20 }, 20],
  ['1', { min: 1, max: 0 }, 0],
  ['0', { min: 1, max: 0 }, 1],
])('settle: the text "%s" with the limits %j becomes %i', (text, range, quantity) => {
  expect(settle(text, { value: 7, ...range })).toBe(quantity);
});
