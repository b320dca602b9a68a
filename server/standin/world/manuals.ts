import { daysAgo, stamp } from '../dates';

/** The menus by code. JavaScript always puts numeric keys first, so the order of an answer is different. */
export const manualMenus = {
  order: '采购下单',
  stock: '库存盘点',
  '2': '零售录入',
  '10': '资金对账',
};

const titles: [keyof typeof manualMenus, string][] = [
  ['2', '零售订单如何录入'],
  ['2', '扫码录入机器编码，遇到编码重复、型号不符或已出库时应当怎样处理'],
  ['2', '国补订单资料上传要求'],
  ['10', '月度对账单确认流程'],
  ['order', '购物车结算常见问题'],
  ['order', '直配到用户如何选择服务方式'],
  ['stock', '扫码盘点操作说明'],
];

export const seedManuals = () =>
  titles.map(([menu, title], index) => ({
    id: 9000 + index,
    title,
    menu,
    manualMenuName: manualMenus[menu],
    read: index % 3 === 2 ? 1 : 0,
    createdDate: stamp(daysAgo(30 + index, 9)),
    ...(index % 2 ? {} : { modifiedDate: stamp(daysAgo(index, 15)) }),
    readingNumber: 37 * (index + 1) ** 3,
  }));
