import { regionFields } from './regions';

/** The brand names of the product families, as stores list them. */
export const brands = {
  BX: '澜岳冰箱',
  LG: '澜岳冷柜',
  XYJ: '澜岳洗衣机',
  KT: '澜岳空调',
  DS: 'Tarvo电视',
};

/** The centres of the districts with stores. */
const centres: Record<string, [longitude: number, latitude: number]> = {
  崂山区: [120.46, 36.1],
  市南区: [120.38, 36.06],
  黄岛区: [120.19, 35.96],
  胶州市: [120.02, 36.27],
  莱西市: [120.52, 36.87],
};

export const seedStores = () => {
  const store = (
    id: number,
    customerId: number,
    name: string,
    exclusive: boolean,
    [district, town, street]: [string, string, string],
  ) => ({
    id,
    code: `${id}`,
    kdvCode: `S${id}`,
    customerId,
    name,
    phone: `0532-8${id}`,
    isExclusiveShop: exclusive ? 1 : 0,
    isSinkShop: 0,
    ...regionFields('山东省', '青岛市', district, town),
    address: `山东省青岛市${district}${town}${street}`,
    longitude: (centres[district]?.[0] ?? 0) + (id % 7) / 200,
    latitude: (centres[district]?.[1] ?? 0) + (id % 5) / 200,
    /** The codes of the product families on display. */
    groups: Object.keys(brands).filter((_, index) => (id + index) % 4),
    /** The ids of the accounts that look after the store. */
    keepers: id === 700101 ? [9001] : ([] as number[]),
  });
  return [
    store(700101, 501, '海岚电器崂山旗舰店', true, ['崂山区', '中韩街道', '云岭路18号']),
    store(700102, 501, '海岚电器香港中路店', false, ['市南区', '香港中路街道', '香港中路66号']),
    store(700103, 501, '海岚电器黄岛店', false, ['黄岛区', '长江路街道', '长江中路230号']),
    store(700201, 502, '宏远家电青岛展厅', true, ['市南区', '八大湖街道', '延吉路98号']),
    {
      ...store(700202, 502, '李哥庄澜岳生活馆', false, ['胶州市', '李哥庄镇', '沽河大街8号']),
      isSinkShop: 1,
    },
    store(700301, 503, '惠民电器胶州店', false, ['胶州市', '阜安街道', '郑州东路10号']),
    store(700401, 504, '顺达家电莱西店', false, ['莱西市', '水集街道', '烟台路52号']),
    store(700501, 505, '崂山澜岳专卖店', true, ['崂山区', '沙子口街道', '崂山路33号']),
  ];
};

export type Store = ReturnType<typeof seedStores>[number];
