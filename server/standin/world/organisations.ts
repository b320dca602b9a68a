/** The maker's sales organisations and product families, which are also the options of filters. */
export const organisations = [
  { id: 1101, code: 'LY10', name: '澜岳冰箱销售公司' },
  { id: 1102, code: 'LY20', name: '澜岳洗衣机销售公司' },
  { id: 1103, code: 'LY30', name: '澜岳空调销售公司' },
  { id: 1104, code: 'LY40', name: '澜岳电视销售公司' },
  // Sells the partners' products.
  { id: 1105, code: '118A', name: '澜岳生态商品公司' },
];

export const materialGroups = [
  { id: 201, code: 'BX', name: '冰箱', orgId: 1101 },
  { id: 202, code: 'LG', name: '冷柜', orgId: 1101 },
  { id: 203, code: 'XYJ', name: '洗衣机', orgId: 1102 },
  { id: 204, code: 'KT', name: '空调', orgId: 1103 },
  { id: 205, code: 'DS', name: '电视', orgId: 1104 },
  { id: 206, code: 'ST', name: '生态商品', orgId: 1105 },
];
