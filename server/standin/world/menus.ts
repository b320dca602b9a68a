/*
 * Builds the app's menu tree for an account from compact "name=route" texts. Sections are level 0,
 * their entries level 1, and the zones level 2 below an extra entry of the home section. Entries
 * are filtered by the account's type before they become items, so a sub-account gets a shorter
 * tree. Each call builds new items and numbers them afresh.
 */
import type { RouteName } from '../../../app/core/NavigationService';
import type { Account } from './accounts';

interface MenuItem {
  id: number;
  level: number;
  sourceName: string;
  url: string;
  subMenuList: MenuItem[];
  isShow: 0 | 1;
  iconUrl: string;
  menuCode: string;
}

/** "name=route". The academy has no page in the app. */
type Entry = `${string}=${RouteName | `${RouteName}?${string}` | ''}`;

/** Each section: its name, followed by its entries. */
const sections: [string, ...Entry[]][] = [
  ['首页'],
  [
    '采购中心',
    '搜索框=Search',
    '购物车=cart',
    '采购订单=OrderList',
    '渠道订单=ChannelPurchaseOrder',
    '澜岳常规订单=RoutineOrderList',
    '分销直采=FxDirectOrderList',
    '直采订单审核=AuditOrderList',
    '订单评价=OrderEvaluationList',
    '采购入库=PurchaseShop',
    '采购退货=PurchaseReturn',
    '澜岳退货明细=VelmoraReturnOrderList',
    '渠道退货出库=ChannelReturnList?type=findPurchaseReturnOrderLike',
    '服务费单据=ServiceChargeList',
    '工程报备=EngineeringReportList',
    '收藏夹=Favorites',
    '工程机=EngineeringList',
    '套购=ArbitrageList',
    '等级机=PreferentialList',
    '样机专享=PrototypeZone',
    '认购结果=MyRushPurchase',
    '分销的认购=FxSubscriptionList',
    '工程采购=EngineeringChannelOrder',
    '电商订单查询=OnlineRetailersOrderQuery',
  ],
  [
    '销售中心',
    '零售录入=RetailordersNew2',
    '分销录入=DistributionOrderEntry',
    '分销订单审核=Orderreview',
    '销售订单查询=Salesorder',
    '销售出库=SalesDelivery',
    '退货入库=NewChannelProReturn?type=home',
    '渠道退货入库=ChannelReturnList?type=findReturnOrderLike',
    '旧机订单=OldMachineOrderList',
    '用户运营=UserList',
    '销售机会=SalesOpportunityList',
  ],
  [
    '库存中心',
    '当前库存=Inventory',
    '库龄查询=StorageAge',
    '超期库存共享=Beyondinventory',
    '库存流水=InventoryLog',
    '调拨=TransfersEntry',
    '调拨查询=TransfersList',
    '库存状态调整=InventoryStatusAdjust',
    '库存调整查询=InventoryAdjustList',
    '共享申请明细=Beyondapplylist',
    '共享退货明细=SharedReturnList',
    '未结预留=Reserved',
    '收发明细=ReceiptIssueDetail',
    '收发汇总=ReceiptIssueSummary',
    '库存对账单=InventoryStatementList',
  ],
  [
    '财务中心',
    '资金认领=capitalClaimList',
    '余额=AccountBalance',
    '资金流水=FundFlow',
    '资金电子账单=EStatementList?type=0',
    '政策电子账单=EStatementList?type=1',
    '政策核对单=EStatementList?type=2',
    '政策返利=PolicyRebateCenter',
    '考核通知单=AssessInfoList',
  ],
  [
    '终端管理',
    '我的门店=Mystore',
    '新增门店=AddStore',
    '我新增的门店=MyAddedStores',
    '管辖门店=AccountStores',
    '价签管理=PriceTagManage',
    '巡店打卡记录=Clockin',
    '小区任务列表=HousingTaskList',
  ],
  [
    '营销活动',
    '营销活动查询=MarketingActivityList',
    '市场活动=AgentMarketActivity',
    '专卖店活动=SpecialtyMarketActivity',
    '展台需求提报=ExhibitionList',
    '终包采购计划=PurchasePlanList',
    '终包收货=TakeGoodList',
  ],
  [
    '售后服务',
    '报装报修=ReportingAndRepairingAdd',
    '服务工单=ServiceWorkOrderList',
    '工程报装=EngineeringInstallReport',
    '服务评价=ServiceEvaluationList',
    '残次退=DefectReturnIndex',
    '残次品退货=DefectiveProductReturn',
    '样机管理=PrototypeManagement',
  ],
  [
    '报表中心',
    '采购报表=PurchaseReport',
    '渠道分销报表=ChannelDistributionReport',
    '门店销售报表=StoreSalesReport',
    '库存报表=Repertoryreport',
    '核心职能评价=CoreFunctionEvaluation',
  ],
  ['线上商城', 'O2O中心=O2OCenter', '我的收入(O2O)=O2OIncome', '云店=CloudShopWebView'],
  [
    '自助服务',
    '澜岳学堂=',
    '我的地址=MyAddress',
    '账号管理=AccountManagement',
    '操作手册=OperationManual',
    '问题反馈=ProblemFeedback',
    '常见问题=CommonProblemList',
    '咨询投诉明细=AdvisoryList',
    '培训任务=TrainTask',
    '调研问卷=Survey',
  ],
];

/**
 * These hang below "专区" and aren't filtered by account type. The `type` in the route keeps their
 * menu codes apart, for example "menu_procurement_tehui".
 */
const zones: Entry[] = [
  '工程专区=procurement?type=gongcheng',
  '套购专区=procurement?type=taogou',
  '特惠专区=procurement?type=tehui',
  '活动专区=Activity',
  '定制专区=procurement?type=dingzhi',
];

/** Entries that sub-accounts don't have. */
const mainOnly = ['账号管理', '资金认领', '分销订单审核'];

/**
 * Entries are withheld by their name, not their route, so renaming one here means renaming it in
 * `mainOnly` too.
 */
export function menuOf(account: Account): MenuItem[] {
  // Ids depend on the order of the calls. An entry withheld from a sub-account takes no number, so
  // later items have lower ids than in a main account's menu.
  let id = 3000;
  const item = (text: string, level: number, subMenuList: MenuItem[] = []): MenuItem => {
    // A route can contain "=" itself. "资金电子账单=EStatementList?type=0" splits into three parts, and
    // joining the last two restores "EStatementList?type=0". Its menu code becomes
    // "menu_EStatementList_0". A name without "=", such as a section's, gets an empty url and the
    // code "menu_school".
    const [sourceName = '', ...url] = text.split('=');
    const address = url.join('=');
    // Children are passed in finished, so they are numbered before their parent: the five zones
    // get 3001 to 3005, "专区" 3006 and "首页" 3007.
    id += 1;
    return {
      id,
      level,
      sourceName,
      url: address,
      subMenuList,
      isShow: 0,
      iconUrl: '',
      // The app draws an icon for every route of its menu.
      menuCode: `menu_${address.replace('?type=', '_') || 'school'}`,
    };
  };
  const allowed = (text: string) =>
    account.type === 'main' || !mainOnly.includes(text.split('=')[0] ?? '');
  return sections.map(([name, ...entries]) => {
    const children = entries.filter(allowed).map(entry => item(entry, 1));
    // The home section has no entries of its own. Its name must match the one in `sections`, or
    // the zones disappear from the menu.
    if (name === '首页')
      children.push(
        item(
          '专区',
          1,
          zones.map(zone => item(zone, 2)),
        ),
      );
    return item(name, 0, children);
  });
}
