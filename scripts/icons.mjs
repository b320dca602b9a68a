// `npm run icons` writes the app's icons to app/core/icons/table.json. Their drawings come from a package
// with 7,000 icons in one module, which is too large to be part of the app.
import { execFileSync } from 'node:child_process';
import { writeFileSync } from 'node:fs';
import allIcons from '@mdi/js/commonjs/mdi.js';

const dark = '#333333';
const teal = '#00AAA6';
const grey = '#AAAAAA';
const pale = '#C9CDD4';
const red = '#D9161C';
const orange = '#FF7D00';
const white = '#FFFFFF';

// View boxes that cut off the empty margin, for small icons and for those that aren't square.
const cross = '5 5 14 14';
const tick = '3.5 5.5 17.5 13.5';
const arrow = '4 4 16 16';
const triangle = '6 6 12 12';

const upperTriangle = 'M12,5L7,10.5H17L12,5Z';
const lowerTriangle = 'M7,13.5L12,19L17,13.5H7Z';

const logo =
  'M0 2h3.7L8 13.7 12.3 2H16L9.9 18H6.1z' +
  'M20 2h11v3h-7.6v3.4h6.6v3h-6.6V15H31v3H20z' +
  'M35 2h3.4v13H46v3H35z' +
  'M50 2h3.2l5.3 8.4L63.8 2H67v16h-3.4V8l-5.1 7.9L53.4 8v10H50z' +
  'M79.5 1.7a8.3 8.3 0 1 1 0 16.6 8.3 8.3 0 0 1 0-16.6zm0 3.2a5.1 5.1 0 1 0 0 10.2 5.1 5.1 0 0 0 0-10.2z' +
  'M92 2h7.5a5 5 0 0 1 1.8 9.7L105 18h-3.9l-3.5-6h-2.2v6H92zm3.4 3v4h4a2 2 0 0 0 0-4z' +
  'M114 2h3.4L124 18h-3.6l-1.4-3.6h-6.6L111 18h-3.6zm-.5 9.4h4.4l-2.2-5.7z';

/** Icon name: an optional view box, and the layers from back to front as [drawing, colour]. */
const icons = {
  addNew: [cross, ['Plus', dark]],
  subtractNew: [cross, ['Minus', dark]],
  xqlp_cjhd_add: [['PlusCircleOutline', teal]],
  remove: [['MinusCircleOutline', red]],
  add_to_cart_new: [['CartPlus', teal]],
  new_cart_icon: [['CartOutline', dark]],

  iconicBack: [arrow, ['ChevronLeft', dark]],
  saomafanhui: ['6.5 5.5 10 13', ['ChevronLeft', dark]],
  new_go_back_icon: [
    ['Circle', '#00000066'],
    ['ChevronLeft', white],
  ],
  new_go_back_no_background_icon: [arrow, ['ChevronLeft', dark]],
  new_go_back_no_background_icon_white: [arrow, ['ChevronLeft', white]],
  iconfanye_dan_L: [arrow, ['ChevronLeft', dark]],
  iconfanye_dan_R: [arrow, ['ChevronRight', dark]],
  iconfanye_shuang_L: [arrow, ['ChevronDoubleLeft', dark]],
  iconfanye_shuang_R: [arrow, ['ChevronDoubleRight', dark]],
  iconjinru: [arrow, ['ChevronRight', grey]],
  iconjinru1: [arrow, ['ChevronRight', grey]],
  index_jiantou: [arrow, ['ChevronRight', grey]],
  settingRight: [arrow, ['ChevronRight', grey]],
  new_right_arrow_icon: [arrow, ['ChevronRight', teal]],

  iconkucunliushuiZhankai: [arrow, ['ChevronDown', grey]],
  iconkucunliushuiZhankai1: [arrow, ['ChevronDown', grey]],
  iconkucunliushuiShouqi: [arrow, ['ChevronUp', grey]],
  iconliebiaoshaixuanjiantouDown: [arrow, ['ChevronDown', dark]],
  iconliebiaoshaixuanjiantouUp: [arrow, ['ChevronUp', dark]],
  iconshaixuanDown: [arrow, ['ChevronDown', dark]],
  iconshaixuanUp: [arrow, ['ChevronUp', dark]],
  new_iconshaixuanDown: [arrow, ['ChevronDown', grey]],
  new_iconshaixuanUp: [arrow, ['ChevronUp', grey]],
  new_expand_icon: [arrow, ['ChevronDown', grey]],
  new_retract_icon: [arrow, ['ChevronUp', grey]],
  iconxialajiantou: [triangle, ['MenuDown', dark]],
  xiala: [triangle, ['MenuDown', dark]],
  new_xiala_icon: [triangle, ['MenuDown', dark]],
  iconshangshengjiantou: [['ArrowUp', red]],
  new_morenpaixv_icon: [arrow, [upperTriangle, pale], [lowerTriangle, pale]],
  new_asc_icon: [arrow, [upperTriangle, teal], [lowerTriangle, pale]],
  new_desc_icon: [arrow, [upperTriangle, pale], [lowerTriangle, teal]],
  top: [['ArrowCollapseUp', dark]],
  backTop: [['ArrowCollapseUp', dark]],
  new_back_top_icon: [['ArrowCollapseUp', dark]],
  new_home_icon: [['HomeOutline', dark]],

  maskClose: [cross, ['Close', dark]],
  new_mask_close: [cross, ['Close', dark]],
  new_close_icon: [cross, ['Close', dark]],
  close: [['CloseCircle', pale]],
  iconqingchu: [['CloseCircle', pale]],
  iconguanbi: ['2 2 20 20', ['Circle', white], ['CloseCircle', '#86909C']],
  iconyixiangshangjiaDanchuangguanbi: [['CloseCircleOutline', white]],
  clear_notice: [['Broom', grey]],
  orderDel: ['5 3 14 18', ['TrashCanOutline', grey]],

  check: [tick, ['Check', teal]],
  maskSelected: [tick, ['Check', teal]],
  iconduihao: [tick, ['Check', teal]],
  iconduihao2: [tick, ['Check', teal]],
  cjduihao: [['CheckCircleOutline', teal]],
  bgduihao: ['2 2 20 20', ['CheckCircle', teal]],
  success: [['CheckCircle', teal]],
  check_result_true: [['CheckCircle', teal]],
  check_result_false: [['CloseCircle', red]],
  fail: [['CloseCircle', red]],
  reject_icon: [['CloseCircle', red]],
  iconyiquxiao: [['Cancel', grey]],
  iconziyuan1: ['2 2 20 20', ['CheckCircle', teal]],
  iconzijinrenlingMoren: ['2 2 20 20', ['CircleOutline', pale]],
  iconyixiangshangjiaShifouXuanzhong: ['2 2 20 20', ['CheckCircle', teal]],
  iconyixiangshangjiaShifouWeixuan: ['2 2 20 20', ['CircleOutline', pale]],
  selection_box: [['CheckboxBlankOutline', pale]],

  iconsousuo2: [['Magnify', grey]],
  search: [['Magnify', dark]],
  iconkongbaiyesousuo: [['TextBoxSearchOutline', pale]],
  iconshaixuan: [['FilterOutline', dark]],
  shaixuan: [['FilterOutline', dark]],
  filter_icon: [['FilterOutline', dark]],
  xqlp_sx: [['Refresh', teal]],

  iconapp_shuoming: [['InformationOutline', grey]],
  icontishi: [['InformationOutline', grey]],
  icontishi01: [['AlertCircleOutline', orange]],
  new_toast_icon: [['AlertCircleOutline', dark]],
  iconzhushi: [['HelpCircleOutline', grey]],
  iconwenti1: [['HelpCircleOutline', grey]],
  new_tishishuoming: [['HelpCircleOutline', grey]],
  offline: [['WifiOff', dark]],

  alarm_clock: [['Alarm', dark]],
  time: [['ClockOutline', dark]],
  bell: [['BellOutline', dark]],
  notification: [['BellRingOutline', dark]],
  myNotice: [['BellOutline', dark]],
  myAnnouncement: [['BullhornOutline', dark]],
  myTodo: [['ClipboardCheckOutline', dark]],
  mySetting: [['CogOutline', dark]],
  service: [['Headset', dark]],
  support_icon: [['FaceAgent', dark]],
  gengduo: [['DotsHorizontal', dark]],
  more: [['DotsHorizontal', dark]],

  iconxianshi: [['EyeOutline', grey]],
  iconyincang: [['EyeOffOutline', grey]],
  page_view: [['EyeOutline', grey]],
  preview: [['FileEyeOutline', dark]],
  new_edit: [['PencilOutline', grey]],
  orderEdit: [['SquareEditOutline', grey]],
  fill_code: [['KeyboardOutline', dark]],
  saoyisao: [['LineScan', dark]],
  scan_code: [['BarcodeScan', dark]],
  iconpaizhao: [['CameraOutline', grey]],
  img_upload: [['ImagePlusOutline', dark]],
  download_icon: [['TrayArrowDown', dark]],
  share_icon: [['ShareVariantOutline', dark]],
  new_share: [['ShareVariantOutline', dark]],
  new_share_to_haoyou: [['Chat', '#07C160']],
  new_share_to_pengyouquan: [['CameraIris', '#07C160']],
  comparison_price_icon: [['ScaleBalance', dark]],
  iconyichuYiru: [['SwapHorizontal', dark]],

  iconshoucangzhongxin: [['Star', orange]],
  starE: [['StarOutline', grey]],
  no_collect_icon_new: [['StarOutline', dark]],
  new_collet_icon: [['Star', orange]],
  new_no_collet_icon: [['Star', '#E5E6EB']],

  icondingwei: [['CrosshairsGps', teal]],
  iconniaohangzhuang: [['NavigationVariantOutline', teal]],
  iconapp_zizhufuwu_wodedizhi: [['MapMarkerOutline', teal]],
  xqlp_dw: [['MapMarkerOutline', dark]],
  xqlp_dw2: [['MapMarker', teal]],
  iconmendian: [['StorefrontOutline', dark]],
  iconxundian2: [['StoreSearchOutline', dark]],
  man: [['GenderMale', '#3A8EE6']],
  woman: [['GenderFemale', '#F2729B']],
  msg: [['MessageTextOutline', teal]],
  plan: [['CalendarClock', teal]],
  undonePlan: [['CalendarRemove', grey]],
  donePlan: [['CalendarCheck', grey]],
  createPlan: [['CalendarPlus', grey]],
  iconmendianliebiao_dianhua: [['PhoneOutline', teal]],
  icongongXiangCang: [['Warehouse', teal]],
  xqlp_xiaoqu: [['HomeCityOutline', dark]],
  xqlp_detail: [['TextBoxOutline', dark]],
  xqlp_hkxq: [['AccountDetailsOutline', dark]],
  xqlp_xsxq: [['ChartBoxOutline', dark]],
  'yhyy-qgj': [['AccountArrowRightOutline', dark]],
  iconvelmora: ['0 0 124 20', [logo, teal]],

  sslc_start: [['PlayCircleOutline', dark]],
  video_pause: [['Pause', white]],
  video_sound: [['VolumeHigh', white]],
  video_muted: [['VolumeOff', white]],
  video_full: [['Fullscreen', white]],
  sslc_sjfq: [['StorefrontOutline', dark]],
  sslc_fzbz: [['AccountCheckOutline', dark]],
  sslc_zjl: [['AccountTieOutline', dark]],
  sslc_correct: [['CheckCircleOutline', dark]],
  wuliu_new_xiadan: [['ClipboardTextOutline', dark]],
  wuliu_new_quxiao: [['ClipboardRemoveOutline', dark]],
  wuliu_new_dingdanpingshen: [['ClipboardSearchOutline', dark]],
  wuliu_new_wuliujiedan: [['PackageVariantClosed', dark]],
  wuliu_new_diaodupeiche: [['TruckOutline', dark]],
  wuliu_new_fayunchuku: [['TruckFastOutline', dark]],
  wuliu_new_kehuqianshou: [['PackageVariantClosedCheck', dark]],
};

/** Icons of menu entries, by the colours of icon and tile. The icon's name is "menu_" and the route. */
const tilePath = 'M1-7h22a8 8 0 0 1 8 8v22a8 8 0 0 1-8 8H1a8 8 0 0 1-8-8V1a8 8 0 0 1 8-8z';
const menus = {
  '#00AAA6 #E0F5F4': {
    OrderList: 'ClipboardTextOutline',
    ChannelPurchaseOrder: 'SitemapOutline',
    RoutineOrderList: 'ClipboardClockOutline',
    FxDirectOrderList: 'CartArrowRight',
    AuditOrderList: 'ClipboardCheckOutline',
    OrderEvaluationList: 'CommentQuoteOutline',
    PurchaseShop: 'PackageDown',
    PurchaseReturn: 'PackageUp',
    ChannelReturnList_findPurchaseReturnOrderLike: 'TruckDeliveryOutline',
    VelmoraReturnOrderList: 'Factory',
    ServiceChargeList: 'ReceiptTextOutline',
    EngineeringReportList: 'OfficeBuildingOutline',
    Favorites: 'StarOutline',
    MyRushPurchase: 'TicketConfirmationOutline',
    FxSubscriptionList: 'TicketAccount',
    EngineeringList: 'OfficeBuildingCogOutline',
    EngineeringChannelOrder: 'OfficeBuildingMarkerOutline',
    ArbitrageList: 'PackageVariantClosed',
    PreferentialList: 'TagOutline',
    PrototypeZone: 'MonitorDashboard',
    OnlineRetailersOrderQuery: 'MonitorCellphone',
    Search: 'Magnify',
    cart: 'CartOutline',
  },
  '#F77234 #FEEFE8': {
    RetailordersNew2: 'PointOfSale',
    DistributionOrderEntry: 'FileTreeOutline',
    Orderreview: 'ClipboardAccountOutline',
    Salesorder: 'TextBoxSearchOutline',
    SalesDelivery: 'TruckDeliveryOutline',
    NewChannelProReturn_home: 'KeyboardReturn',
    ChannelReturnList_findReturnOrderLike: 'PackageDown',
    OldMachineOrderList: 'Recycle',
    UserList: 'AccountGroupOutline',
    SalesOpportunityList: 'LightbulbOnOutline',
  },
  '#3491FA #E8F3FF': {
    Inventory: 'Warehouse',
    StorageAge: 'ClockAlert',
    InventoryAdjustList: 'ClipboardTextSearch',
    InventoryStatementList: 'FileSign',
    Beyondinventory: 'CalendarClockOutline',
    InventoryLog: 'SwapVertical',
    TransfersEntry: 'TransferRight',
    TransfersList: 'ArchiveSearchOutline',
    InventoryStatusAdjust: 'TuneVariant',
    Beyondapplylist: 'ShareVariantOutline',
    SharedReturnList: 'ArchiveArrowUpOutline',
    Reserved: 'ArchiveLockOutline',
    ReceiptIssueDetail: 'FormatListBulletedSquare',
    ReceiptIssueSummary: 'Sigma',
  },
  '#E6A23C #FDF6EC': {
    capitalClaimList: 'CashCheck',
    AccountBalance: 'WalletOutline',
    FundFlow: 'CashMultiple',
    EStatementList: 'FileDocumentCheckOutline',
    EStatementList_0: 'FileDocumentCheckOutline',
    EStatementList_1: 'FileDocumentCheckOutline',
    EStatementList_2: 'FileDocumentCheckOutline',
    PolicyRebateCenter: 'SaleOutline',
    AssessInfoList: 'FileAlertOutline',
  },
  '#722ED1 #F3ECFB': {
    Mystore: 'StorefrontOutline',
    AddStore: 'StorePlusOutline',
    MyAddedStores: 'StoreClockOutline',
    AccountStores: 'StoreCogOutline',
    PriceTagManage: 'TagOutline',
    Clockin: 'MapMarkerCheckOutline',
    HousingTaskList: 'HomeCityOutline',
  },
  '#E34D8B #FDEDF4': {
    MarketingActivityList: 'BullhornOutline',
    AgentMarketActivity: 'FlagOutline',
    SpecialtyMarketActivity: 'GiftOutline',
    ExhibitionList: 'PresentationPlay',
    PurchasePlanList: 'CalendarTextOutline',
    TakeGoodList: 'PackageVariantClosedCheck',
    Activity: 'PartyPopper',
    procurement_gongcheng: 'Crane',
    procurement_taogou: 'PackageVariantClosedPlus',
    procurement_tehui: 'SaleOutline',
    procurement_dingzhi: 'PaletteOutline',
  },
  '#23A757 #E8F7EE': {
    ReportingAndRepairingAdd: 'WrenchOutline',
    ServiceWorkOrderList: 'ClipboardListOutline',
    ServiceEvaluationList: 'StarOutline',
    EngineeringInstallReport: 'HammerWrench',
    DefectReturnIndex: 'PackageVariantRemove',
    DefectiveProductReturn: 'ArchiveRemoveOutline',
    PrototypeManagement: 'TelevisionClassic',
  },
  '#0E9AA7 #E3F6F8': {
    PurchaseReport: 'ChartBoxOutline',
    ChannelDistributionReport: 'ChartTimelineVariant',
    StoreSalesReport: 'ChartBar',
    Repertoryreport: 'ChartBarStacked',
    CoreFunctionEvaluation: 'ChartDonut',
    O2OIncome: 'CashPlus',
  },
  // The online mall and its pages. The next group: its notices to the shops.
  '#D9603B #FCEEE8': {
    O2OCenter: 'ShoppingOutline',
    CloudShopWebView: 'CloudOutline',
    O2OShopIncomes: 'CashPlus',
    SellerOrderList: 'ClipboardTextOutline',
    SellerRefundList: 'CashRefund',
    O2OShopInfo: 'StoreCogOutline',
    MemberShipReward: 'WalletGiftcard',
    Material: 'ImageMultipleOutline',
    recycling: 'Recycle',
    O2OQiyuChat: 'FaceAgent',
    AuthPassword: 'LockOutline',
    BankCardList: 'CreditCardOutline',
  },
  '#165DFF #E8F0FF': {
    notice_guide: 'BookOpenPageVariantOutline',
    notice_activity: 'PartyPopper',
    notice_announcement: 'BullhornOutline',
    notice_settlement: 'CashCheck',
    notice_question: 'HelpCircleOutline',
  },
  '#5B7B9A #EDF1F5': {
    school: 'SchoolOutline',
    MyAddress: 'MapMarkerOutline',
    AccountManagement: 'AccountCogOutline',
    OperationManual: 'BookOpenPageVariantOutline',
    ProblemFeedback: 'CommentQuestionOutline',
    CommonProblemList: 'HelpCircleOutline',
    AdvisoryList: 'FaceAgent',
    TrainTask: 'AccountSchoolOutline',
    Survey: 'FormSelect',
  },
};

for (const [colours, entries] of Object.entries(menus)) {
  const [strong, light] = colours.split(' ');
  for (const [route, drawing] of Object.entries(entries)) {
    icons[`menu_${route}`] = ['-7 -7 38 38', [tilePath, light], [drawing, strong]];
  }
}

function toLayer([drawing, fill]) {
  const d = /^M[-\d]/.test(drawing) ? drawing : allIcons[`mdi${drawing}`];
  if (!d) throw new Error(`No drawing is named ${drawing}`);
  return { d, fill };
}

const table = Object.fromEntries(
  Object.entries(icons).map(([name, [first, ...rest]]) => {
    const box = typeof first === 'string' ? first : '0 0 24 24';
    const layers = typeof first === 'string' ? rest : [first, ...rest];
    return [name, { box, paths: layers.map(toLayer) }];
  }),
);

const file = 'app/core/icons/table.json';
writeFileSync(file, JSON.stringify(table));
execFileSync('npx', ['biome', 'format', '--write', file]);
