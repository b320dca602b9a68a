export { ActivitySpe } from './business/cards/ActivitySpe';
export { FigureTiles } from './business/cards/FigureTiles';
export { GrossProfit } from './business/cards/GrossProfit';
export { GrossProfitSpe } from './business/cards/GrossProfitSpe';
export { StoreRing } from './business/cards/HalfRing';
export { PickupSummary } from './business/cards/PickupSummary';
export { PickupSummarySpe } from './business/cards/PickupSummarySpe';
export { RetailSpe } from './business/cards/RetailSpe';
export { Sale } from './business/cards/Sale';
export { StockSpe } from './business/cards/StockSpe';
export { Delivery } from './business/checkout/Delivery';
export { ExpectedDeliveryDate } from './business/checkout/ExpectedDeliveryDate';
export { FlowMessage } from './business/checkout/FlowMessage';
export { Hint } from './business/checkout/Hint';
export { RecognitionAddress } from './business/checkout/RecognitionAddress';
export type { RecognizedAddress } from './business/checkout/recognizedAddress';
export { cancelShipment } from './business/delivery/cancelShipment';
export { cancelErpOrder, type ErpOrder, erpOrdersOf } from './business/delivery/erpOrders';
export { loadRoute } from './business/delivery/loadRoute';
export { loadReceipts, showReceipts } from './business/delivery/receipts';
export { ShippingScreen } from './business/delivery/ShippingScreen';
export { type ShippedPart, type Shipping, timelineEntry } from './business/delivery/shipping';
export { RotationChart } from './business/design/RotationChart';
export { BuyBar, type BuyBarProps } from './business/goods/BuyBar';
export { BuyButton } from './business/goods/BuyButton';
export { BuySheet } from './business/goods/BuySheet';
export { refreshCartCount } from './business/goods/buying';
export { CommodityItem } from './business/goods/CommodityItem';
export { ComparisonPrice } from './business/goods/ComparisonPrice';
export { Policy } from './business/goods/Policy';
export { Ladings } from './business/lading/Ladings';
export { ladingCriteria } from './business/lading/ladingCriteria';
export { SigningList } from './business/lading/SigningList';
export { findUnconfirmed } from './business/lading/unconfirmedOrders';
export { enterMall, enterShop } from './business/mall/enterMall';
export { mallPage, withSession } from './business/mall/pages';
export { inMallSession, loadMallStatus } from './business/mall/signIn';
export { menuTarget, openServerMenuItem } from './business/menus/menu';
export { NavigatRegNew } from './business/menus/NavigatRegNew';
export { Thumb } from './business/menus/Thumb';
export { menuEntry } from './business/menus/zones';
export {
  followMessage,
  type MessageTarget,
  toPage,
} from './business/messages/followMessage';
export { GroupCentre } from './business/messages/GroupCentre';
export { GroupRow, type MessageGroup } from './business/messages/GroupRow';
export { MessageCard } from './business/messages/MessageCard';
export { type NoticeKind, NoticeList } from './business/messages/NoticeList';
export { Gate } from './business/notLogin/Gate';
export { OffLine } from './business/onboarding/OffLine';
export { OnLine } from './business/onboarding/OnLine';
export {
  type CombinationPart,
  matchesRatio,
  sortByGroup,
} from './business/order/combination';
export { DeliveryNotices } from './business/order/DeliveryNotices';
export {
  type DirectDelivery,
  isDirectDelivery,
  loadDirectDelivery,
  withDirectDelivery,
} from './business/order/directDelivery';
export {
  directDeliveryFacts,
  endUserFacts,
} from './business/order/directDeliveryFacts';
export { endClaimedOrder } from './business/order/endClaimedOrder';
export type { Receiver } from './business/order/endUser';
export { recognitionField } from './business/order/endUserFields';
export { GoodsCard, GoodsLines, GoodsTotals, type OrderedGoods } from './business/order/GoodsCard';
export { showHeldOrders } from './business/order/HeldOrders';
export {
  relatedOrderPage,
  salePages,
  shippingPage,
} from './business/order/links';
export { loadMakerOrderDetail } from './business/order/makerOrderDetail';
export { OrderForm } from './business/order/OrderForm';
export { evaluationActions, payFee } from './business/order/orderActions';
export {
  ShippingStatus,
  SmallPrintRow,
} from './business/order/orderCardParts';
export { Overview } from './business/overview/Overview';
export { MessageCenter } from './business/panels/MessageCenter';
export { RecentlyUsed } from './business/panels/RecentlyUsed';
export { payPassword } from './business/payment/payPassword';
export { TimeLeft } from './business/payment/TimeLeft';
export {
  changedLine,
  type Intention,
  intentionOf,
  newIntention,
  newLine,
  productCategories,
} from './business/potential/intentions';
export { intentionLines, PurchaseIntention } from './business/potential/PurchaseIntention';
export {
  FollowType,
  modelsLike,
  SearchHouseType,
  SearchProduct,
  suggestionsFrom,
} from './business/potential/searches';
export { labelsField, sourceField } from './business/potential/tagFields';
export { erpState, orderType } from './business/purchases/makerCriteria';
export { makerDetailCounts } from './business/purchases/makerOrderCounts';
export { regularPrice, remainingQuantity } from './business/purchases/makerOrderGoods';
export { OnlineRetailersOrder } from './business/purchases/OnlineRetailersOrder';
export { onlineGoods, productPicture } from './business/purchases/onlineGoods';
export { agentSteps, isReviewed, makerSteps } from './business/purchases/orderSteps';
export { parcels, showDelivery } from './business/purchases/showDelivery';
export { VelmoraPurchaseOrder } from './business/purchases/VelmoraPurchaseOrder';
export { DefectCounts, DefectCountsHelp } from './business/returns/DefectCounts';
export { DefectReturnApply } from './business/returns/DefectReturnApply';
export { DefectReturnDetailList } from './business/returns/DefectReturnDetailList';
export { auditActions } from './business/returns/defectActions';
export { defectFields } from './business/returns/defectFields';
export {
  appraisals,
  type Defect,
  type DefectItem,
  type DefectMachineEntry,
  type DefectProductLine,
  loadDefectGroups,
  loadDefectOffices,
  loadReturnAddresses,
  submissionInit,
  submitDefect,
} from './business/returns/defects';
export { ReturnPage, type ReturnRecord } from './business/returns/ReturnPage';
export {
  gridPosition,
  isGridManager,
  isSinkingStaff,
  isStoreStaff,
  sellsToDealers,
} from './business/roles';
export { sampleActions } from './business/samples/actions';
export { codeProblem, parseScanCode } from './business/samples/codes';
export {
  chooseBothHint,
  type StoreTerms,
  storeAndGroup,
} from './business/samples/criteria';
export { type RepairedMachine, sampleState } from './business/samples/lines';
export { NewStorePrototype } from './business/samples/NewStorePrototype';
export { displayPeriod, SampleCard } from './business/samples/SampleCard';
export { SinkSample } from './business/samples/SinkSample';
export {
  pickGroup,
  pickStore,
  type SampleStore,
  sampleGroups,
  sampleStores,
  submitSamples,
} from './business/samples/submit';
export { WorkOrder } from './business/samples/WorkOrder';
export {
  boughtProduct,
  openServiceReport,
  type ReportParams,
  type ReportProduct,
  repairDraft,
  type Service,
} from './business/service/reports';
export { ReportFormDetail } from './business/specialty/ReportFormDetail';
export { SealingPage } from './business/statements/SealingPage';
export { StatementHead } from './business/statements/StatementHead';
export { CurrentInventory } from './business/stock/CurrentInventory';
export { freeFreight } from './business/stock/freeFreight';
export { InventoryCheck } from './business/stock/InventoryCheck';
export { loadPledge, type Pledge, pledgeField } from './business/stock/pledge';
export {
  documentTotals,
  LineTotals,
  lineAmount,
  type Priced,
  pricedLineFields,
  volumeOf,
} from './business/stock/pricedLines';
export { StockCounts, StockFacts } from './business/stock/StockFacts';
export {
  gradeOf,
  isSameStock,
  isShared,
  materialOf,
  pickProduct,
  pickStock,
  type Stocked,
  type StockQuery,
  stockFields,
  takeStock,
  warehouseTypes,
} from './business/stock/stock';
export { loadStockForOrder } from './business/stock/stockForOrder';
export {
  type StockLine,
  type StockPortion,
  singlePortion,
  stockLines,
} from './business/stock/stockLines';
export { stockTerms } from './business/stock/stockTerms';
export { submitStock } from './business/stock/submitStock';
export { callStaff } from './business/stores/callStaff';
export { distanceText, kilometres, positionOf } from './business/stores/distance';
export { storePage, storesAround } from './business/stores/stores';
export { sessionPage } from './business/terminal/site';
export { GridTasks, TerminalPage } from './business/terminal/TerminalPage';
export { showTrainingCode } from './business/training/MaskQRCode';
export { useAppUpdate } from './business/update/useAppUpdate';
export { saveImageToAlbum } from './components/album';
export { BarcodeView } from './components/BarcodeView';
export { Calendar } from './components/calendar/Calendar';
export { CalendarModal } from './components/calendar/CalendarModal';
export { pickDate, pickMonthOrYear, pickRange } from './components/calendar/pickDate';
export { Echarts } from './components/chart/Echarts';
export { DashSecondLine } from './components/DashSecondLine';
export { dayOf, momentOf, spanOf } from './components/dayOf';
export { type Emptiness, EmptyData } from './components/EmptyData';
export { FocusAwareStatusBar } from './components/FocusAwareStatusBar';
export { Filter, Filter2 } from './components/filter/Filter';
export { getPosition } from './components/getPosition';
export { MapView } from './components/map/MapView';
export { Marker } from './components/map/Marker';
export { NavigationHeader } from './components/NavigationHeader';
export { openDocument } from './components/openDocument';
export { openExternalPage } from './components/openExternalPage';
export { PageVideo } from './components/PageVideo';
export { allow, Permissions } from './components/permission';
export {
  firstLoaded,
  ifNotRefused,
  loadNowOrLater,
  noticeRefusal,
  type OptionsOrLoad,
  toastFailure,
} from './components/refusals';
export { type Region, type Regions, regionNames, regionsIn } from './components/region/cascade';
export { pickRegion } from './components/region/pickRegion';
export { registrationRegions, storeRegions } from './components/region/sources';
export { SignatureCapture, type SignatureRef } from './components/SignatureCapture';
export { Slider } from './components/Slider';
export { ScanQRCode } from './components/scan/ScanQRCode';
export { scan } from './components/scan/scan';
export {
  type Action,
  ActionBar,
  Actions,
  type ChangingAction as Changing,
  perform,
} from './components/screen/Actions';
export { askForm } from './components/screen/askForm';
export { Badge } from './components/screen/Badge';
export { BatchBar } from './components/screen/BatchBar';
export { BottomBar } from './components/screen/BottomBar';
export { badgesOf } from './components/screen/badges';
export { Card } from './components/screen/Card';
export { Code } from './components/screen/Code';
export { CodeField } from './components/screen/CodeField';
export { CostlyForm } from './components/screen/CostlyForm';
export { CountedInput } from './components/screen/CountedInput';
export { changeOnce } from './components/screen/changeOnce';
export { AddedValues, type Check, check, isBlank, need } from './components/screen/check';
export { copyText } from './components/screen/copyText';
export { DetailScreen } from './components/screen/DetailScreen';
export { Entry, PasswordEntry, PhoneEntry } from './components/screen/Entry';
export { type Fact, Facts } from './components/screen/Facts';
export { FiguresOf, LoadedFigure, RetryFigures } from './components/screen/FiguresOf';
export { Fold, useFold } from './components/screen/Fold';
export { FormScreen, MainButton } from './components/screen/FormScreen';
export { FullWidthImage } from './components/screen/FullWidthImage';
export {
  money,
  roundToCents,
  sum,
  tabularDigits,
  toNumber,
  volume,
} from './components/screen/figures';
export { addressFields } from './components/screen/form/addressFields';
export { ChipRow } from './components/screen/form/ChipRow';
export type { Field, LinesField } from './components/screen/form/fields';
export { Highlight } from './components/screen/Highlight';
export { KeptTab } from './components/screen/KeptTab';
export { KeyboardScroll } from './components/screen/KeyboardScroll';
export { Lines } from './components/screen/Lines';
export { Link } from './components/screen/Link';
export { ListScreen } from './components/screen/ListScreen';
export { LoadedCard, LoadedCards } from './components/screen/LoadedCard';
export * from './components/screen/list/criteria';
export { Tabs } from './components/screen/list/Tabs';
export type { Batch } from './components/screen/list/useBatch';
export { mustExist } from './components/screen/mustExist';
export { NoteBar } from './components/screen/NoteBar';
export { Page, useParams } from './components/screen/Page';
export {
  PictureBar,
  savePriceTag,
  sharePicture,
} from './components/screen/PictureBar';
export { Pictures, Thumbnail } from './components/screen/Pictures';
export { Pill } from './components/screen/Pill';
export { Price } from './components/screen/Price';
export { ProductRow } from './components/screen/ProductRow';
export { joined, phrase } from './components/screen/phrases';
export { ReportScreen } from './components/screen/ReportScreen';
export { useReload } from './components/screen/reload';
export { SectionTitle } from './components/screen/SectionTitle';
export { Stars, satisfaction } from './components/screen/Stars';
export { type Step, StepBar } from './components/screen/StepBar';
export { Surface } from './components/screen/Surface';
export { SwipeRow } from './components/screen/SwipeRow';
export { useScrollTarget } from './components/screen/scrollToFault';
export { Table, TableHead, TableRow } from './components/screen/Table';
export { Tag } from './components/screen/Tag';
export { Tick } from './components/screen/Tick';
export { Timeline, type TimelineEntry } from './components/screen/Timeline';
export { TitleMessage } from './components/screen/TitleMessage';
export { TopScroll } from './components/screen/TopScroll';
export { Totals } from './components/screen/Totals';
export { useClock } from './components/screen/useClock';
export { useCountdown } from './components/screen/useCountdown';
export { useLeave } from './components/screen/useLeave';
export { useOnReturn } from './components/screen/useOnReturn';
export { useStateOf } from './components/screen/useStateOf';
export { useSteps } from './components/screen/useSteps';
export { showUntilRead, useSubmission } from './components/screen/useSubmission';
export { useTicks } from './components/screen/useTicks';
export { WebContent, WebPage } from './components/screen/WebPage';
export { shareToWechat } from './components/shareToWechat';
export { Stepper, StepperNew, StepperNew1 } from './components/stepper/Stepper';
export { limitTest, type PurchaseLimits } from './components/stepper/typedQuantity';
export { AddressDetailDialog } from './components/suggest/AddressDetailDialog';
export { Carousel } from './components/swiper/Carousel';
export { Swiper } from './components/swiper/Swiper';
export {
  ActivityFileupload,
  FileUpload,
  FileUpload2n,
  FileUploadAlong,
  FileUploadBzbx,
  FileUploadCommon,
  FileUploadNew,
  FileUploadPdq,
  FileUploadPj,
  FileUploadPWX,
  FileUploadReply,
  FileUploadRetail,
  FileUploadZmd,
  FileUploadZmddb,
  FileUploadZxts,
  FileuploadRegistrate,
  FileuploadVelmora,
} from './components/upload/uploaders';
export type { UploadItem } from './components/upload/useUploads';
export { AtomicStyles } from './core/AtomicStyles';
export {
  accessibleName,
  Button,
  IconSvg,
  Image,
  ScrollView,
  Text,
  TextInput,
} from './core/controls';
export { Detail } from './core/frames/Detail';
export { addressText, Geolocation, getAddress, placeAt } from './core/geocoding';
export { useInFront } from './core/inFront';
export { ActivityIndicator, Toast } from './core/kit';
export { NavigationService } from './core/NavigationService';
export { palette } from './core/palette';
export { alert } from './core/popups/alert';
export { askPage } from './core/popups/askPage';
export { choose, chooseSeveral } from './core/popups/choose';
export { confirm, notice } from './core/popups/dialogs';
export { Mask } from './core/popups/Mask';
export { MaskMultiSelect } from './core/popups/MaskMultiSelect';
export { MultiSelectText } from './core/popups/MultiSelectText';
export { prompt } from './core/popups/prompt';
export { RenderHtml } from './core/popups/RenderHtml';
export { showSheet } from './core/popups/Sheet';
export { showImages } from './core/popups/showImages';
export { ShownError } from './core/ShownError';
