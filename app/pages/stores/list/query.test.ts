import { type StoreListTerms, storeQuery } from './query';

const position = { longitude: 120.4, latitude: 36.1 };
const city = { key: '3702', name: '青岛市', province: { key: '37', name: '山东省' } };
const inQingdao = [
  { field: 'custShopInfo.province.id', value: '37' },
  { field: 'custShopInfo.city.id', value: '3702' },
];
const laoshan = { key: '370212', name: '崂山区' };

test.each<[string, StoreListTerms, object]>([
  [
    'all stores by default',
    {},
    {
      isSinkChannel: 3,
      provinceId: '',
      cityId: '',
      countyId: '',
      distance: '',
      matkl: '',
      queryParamList: inQingdao.map(param => ({ ...param, value: '' })),
    },
  ],
  [
    'a city with a district and a distance',
    { city, around: { district: laoshan, distance: { key: 5, name: '5km' } } },
    {
      provinceId: '37',
      cityId: '3702',
      countyId: '370212',
      distance: 5,
      queryParamList: [...inQingdao, { field: 'custShopInfo.county.id', value: '370212' }],
    },
  ],
  [
    'the whole city',
    { city, around: { district: { key: '', name: '全城' } } },
    { countyId: '', queryParamList: inQingdao },
  ],
  [
    'a type of store',
    { city, storeType: 'isSmartShop', matkls: ['BX', 'KT'] },
    {
      isSmartShop: '',
      matkls: ['BX', 'KT'],
      matkl: 'BX,KT',
      queryParamList: [{ field: 'isSmartShop', value: '1' }, ...inQingdao],
    },
  ],
  [
    'ordinary stores',
    { city, storeType: 'pt' },
    {
      isBrandGarden: '0',
      isSpecialShop: '0',
      isSmartShop: '0',
      queryParamList: inQingdao,
    },
  ],
  [
    'stores in small towns',
    { city, isSinkChannel: 1 },
    {
      isSinkChannel: 1,
      queryParamList: [{ field: 'isSinkChannel', value: '1' }, ...inQingdao],
    },
  ],
  ['stores of a grid manager', { isSinkChannel: 0 }, { isSinkChannel: 0 }],
])('storeQuery: contains the terms for %s', (_, terms, expected) =>
  expect(storeQuery(terms, position)).toMatchObject(expected),
);
