import { deliveryDates } from './deliveryDates';
import { toRecognizedAddress } from './recognizedAddress';

test('toRecognizedAddress: derives the codes of all divisions from that of the town', () => {
  const levelAddress = { province: '山东省', city: '青岛市', town_code: '370212003' };
  const found = toRecognizedAddress({ levelAddress, userName: '张三' });
  expect(found).toMatchObject({
    province: { name: '山东省', key: '370000000000' },
    city: { key: '370200000000' },
    country: { name: '', key: '370212000000' },
    town: { key: '370212003000' },
    userName: '张三',
    phone: '',
  });
  const longer = { levelAddress: { town_code: '3702120030019' } };
  expect(toRecognizedAddress(longer)?.town.key).toBe('3702120030019');
  expect(toRecognizedAddress({ userName: '张三' })).toBeUndefined();
});

test('deliveryDates: continue after the end of the year', () => {
  const days = deliveryDates('2023-12-20');
  expect(days).toHaveLength(30);
  expect(days[0]).toEqual({ key: '2023-12-20', value: '12月20日', week: '周三' });
  expect(days.slice(11, 13).map(({ value }) => value)).toEqual(['12月31日', '01月01日']);
  expect(days[29]?.key).toBe('2024-01-18');
  expect(deliveryDates('')).toEqual([]);
});
