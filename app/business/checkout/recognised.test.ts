import { deliveryDates } from './deliveryDates';
import { recognised } from './recognised';

test('a town of 9 digits gives the codes of all that lies above it', () => {
  const levelAddress = { province: '山东省', city: '青岛市', town_code: '370212003' };
  const found = recognised({ levelAddress, userName: '张三' });
  expect(found).toMatchObject({
    province: { name: '山东省', key: '370000000000' },
    city: { key: '370200000000' },
    country: { name: '', key: '370212000000' },
    town: { key: '370212003000' },
    userName: '张三',
    phone: '',
  });
  const longer = { levelAddress: { town_code: '3702120030019' } };
  expect(recognised(longer)?.town.key).toBe('3702120030019');
  expect(recognised({ userName: '张三' })).toBeUndefined();
});

test('the offered days run across the end of a year', () => {
  const days = deliveryDates('2023-12-20');
  expect(days).toHaveLength(30);
  expect(days[0]).toEqual({ key: '2023-12-20', value: '12月20日', week: '周三' });
  expect(days.slice(11, 13).map(({ value }) => value)).toEqual(['12月31日', '01月01日']);
  expect(days[29]?.key).toBe('2024-01-18');
  expect(deliveryDates('')).toEqual([]);
});
