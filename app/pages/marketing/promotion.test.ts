import type { PromotedProduct } from '../../api/records/promotions';
import { packagesOf } from './promotion';

const product = (packageCode: string, productGroup = ''): PromotedProduct => ({
  productInfoId: `${packageCode}${productGroup}`,
  productName: `${packageCode}${productGroup}`,
  packageCode,
  productGroup,
});
const packageTexts = (discountTypeId: string, products: PromotedProduct[]) =>
  packagesOf({ discountTypeId, productDtoList: products } as never).map(
    ({ code, goods }) => `${code}: ${goods.map(({ name }) => name)}`,
  );

test('packagesOf: groups goods by package, and those of combinations also by product group', () => {
  expect(packageTexts('90603', [product('B'), product('A'), product('B')])).toEqual([
    'B: B,B',
    'A: A',
  ]);
  expect(packageTexts('90603', [product('20'), product('X'), product('3')])).toEqual([
    '3: 3',
    '20: 20',
    'X: X',
  ]);
  const parts = [product('P', '2'), product('P', '1'), product('P', '2')];
  expect(packageTexts('90605', parts)).toEqual(['P: P1,P2,P2']);
  expect(packageTexts('90604', parts)).toEqual([': P2,P1,P2']);
});
