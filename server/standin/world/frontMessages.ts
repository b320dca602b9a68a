/** The app replaces this by a phone number. */
const hotline = ['$', '{phone}'].join('');

/** The products for building sites, and the unit of each one's size. */
const siteProducts = [
  { id: 'KT', code: 204, matklName: '空调', unit: '匹' },
  { id: 'BX', code: 201, matklName: '冰箱', unit: '升' },
  { id: 'XYJ', code: 203, matklName: '洗衣机', unit: '公斤' },
  { id: 'DS', code: 205, matklName: '电视', unit: '英寸' },
  { id: 'CD', code: 299, matklName: '厨电', unit: '件' },
];

/** Hints that the app looks up by id or by code. */
export const frontMessages = [
  {
    id: 14246556242,
    msgCode: 'TS0201',
    msgDesc: '1、评价后不可修改，请如实填写；</br>2、带图评价更容易被采纳。',
  },
  { id: 15184220064, msgCode: 'TS0202', msgDesc: '单型号数量已超过零售订单上限' },
  { id: 15184220065, msgCode: 'TS0203', msgDesc: '订单总数量已超过零售订单上限' },
  { id: 14187495683, msgCode: 'TS0204', msgDesc: '请在出库前核对用户信息，出库后不可修改。' },
  {
    id: 14187495101,
    msgCode: 'TS0248',
    msgDesc: `货物由澜岳物流直接送到用户家中，如有疑问请拨打${hotline}。`,
    remark: '400-000-0000',
  },
  { id: 14187495102, msgCode: 'TS0249', msgDesc: '送货与安装同时上门，用户无需二次预约。' },
  {
    id: 14187495121,
    msgCode: 'TS0256',
    msgDesc: '提货金额为所选时间内的提货总额；</br>完成率=提货金额÷任务金额。',
  },
  {
    id: 14187495122,
    msgCode: 'TS0257',
    msgDesc: '高中端机型提货金额占提货总额的比例。',
  },
  {
    id: 14187495123,
    msgCode: 'TS0258',
    msgDesc: '专供机零售金额占零售总额的比例。',
  },
  {
    id: 14187495124,
    msgCode: 'TS0259',
    msgDesc: '毛利总额=零售金额-商品成本；</br>毛利率=毛利总额÷零售金额。',
  },
  { id: 14187495110, msgCode: 'TS0260', msgDesc: JSON.stringify(siteProducts) },
  {
    id: 14187495103,
    msgCode: 'TS0261',
    msgDesc: `工程机由澜岳物流直接送到用户指定地址，如有疑问请拨打${hotline}。`,
    remark: '400-000-0000',
  },
  { id: 14187495107, msgCode: 'TS0263', msgDesc: '12' },
  { id: 14187495104, msgCode: 'TS0262', msgDesc: '货物直接配送到工地，请确保现场有人签收。' },
  {
    id: 14187495105,
    msgCode: 'TS0264',
    msgDesc: '所选时间内销售给分销商的订单总额，含已审单和未审单，不含已取消订单。',
  },
  {
    id: 14187495106,
    msgCode: 'TS0265',
    msgDesc: '所选时间内销售给分销商的商品总台数，不含已取消和已退货的商品。',
  },
  {
    id: 14909545633,
    msgCode: 'TS0266',
    msgDesc:
      '入库数量：当日入库的商品台数；</br>出库数量：当日出库的商品台数；</br>库存净数量：入库数量减去出库数量。',
  },
  {
    id: 14909546200,
    msgCode: 'TS0267',
    msgDesc: '库存量为当日结束时的在库台数；</br>库存周转天数按近30天销量计算。',
  },
  {
    id: 14922074377,
    msgCode: 'TS0268',
    msgDesc:
      '收入包括销售佣金和会员激励；</br>每月5日结算上月佣金，到账后计入累计已结算佣金；</br>本月金额为预估，以结算为准。',
  },
];
