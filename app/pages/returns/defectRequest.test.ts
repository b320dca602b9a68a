import { type DefectRequest, productPairs } from './defectRequest';

test('productPairs: returns ten pairs per product, with an empty model if none was picked from the list', () => {
  const application = {
    productModel: 'KT',
    material: '空调',
    organizationCode: 'LY30',
    organizationName: '空调',
  } as DefectRequest;
  const product = { machineNum: '1', crmCode: '', checkDate: '2024-05-01', remarks: 'a&b' };
  const pairs = productPairs(application, [
    { ...product, productName: { key: 'KFR-72GW', name: 'KFR-72GW' } },
    { ...product, productName: { key: '', name: 'KFR' } },
  ]);
  expect(pairs).toHaveLength(20);
  expect(pairs.map(({ name }) => name).slice(0, 10)).toEqual(
    `productModel productColor organizationCode organizationName materialName
     productName machineNum crmCode checkDate remarks`.split(/\s+/),
  );
  expect([pairs[5]?.value, pairs[9]?.value, pairs[15]?.value]).toEqual(['KFR-72GW', 'a&b', '']);
});
