export { AtomicStyles } from '../core/AtomicStyles';
export {
  Button,
  IconSvg,
  Image,
  ScrollView,
  Text,
  TextInput,
  TouchableHighlight,
  TouchableOpacity,
} from '../core/controls';
export { Detail } from '../core/frames/Detail';
export { Detail1 } from '../core/frames/Detail1';
export { List } from '../core/frames/List';
export { useClass } from '../core/frames/useClass';
export { ActivityIndicator, Drawer, Modal, Toast } from '../core/kit';
export { NavigationService } from '../core/NavigationService';
export { addressText, Geolocation, getAddress } from '../core/place';
export { alert } from '../core/popups/alert';
export { choose, chooseSeveral } from '../core/popups/choose';
export { confirm, notice } from '../core/popups/dialogs';
export { GotItMask } from '../core/popups/GotItMask';
export { Mask } from '../core/popups/Mask';
export { MaskMultiSelect } from '../core/popups/MaskMultiSelect';
export { MaskSelect } from '../core/popups/MaskSelect';
export { MessageMask } from '../core/popups/MessageMask';
export { MultiSelectText } from '../core/popups/MultiSelectText';
export { prompt } from '../core/popups/prompt';
export { RenderHtml } from '../core/popups/RenderHtml';
export { showImages } from '../core/popups/showImages';
export { Refused } from '../core/Refused';
export { UpdateRestart } from '../core/UpdateRestart';
export { saveImageToAlbum } from './album';
export { BarcodeView } from './BarcodeView';
export { openAcademy } from './biz/academy';
export { ActivitySpe } from './biz/cards/ActivitySpe';
export { ExpandMaintain } from './biz/cards/ExpandMaintain';
export { GrossProfit } from './biz/cards/GrossProfit';
export { GrossProfitSpe } from './biz/cards/GrossProfitSpe';
export { HomeSlider } from './biz/cards/HomeSlider';
export { PickupSummary } from './biz/cards/PickupSummary';
export { PickupSummarySpe } from './biz/cards/PickupSummarySpe';
export { RetailSpe } from './biz/cards/RetailSpe';
export { Sale } from './biz/cards/Sale';
export { SalesSummary } from './biz/cards/SalesSummary';
export { Stock } from './biz/cards/Stock';
export { StockSpe } from './biz/cards/StockSpe';
export { Delivery } from './biz/checkout/Delivery';
export { ExpectedDeliveryDate } from './biz/checkout/ExpectedDeliveryDate';
export { FlowMessage } from './biz/checkout/FlowMessage';
export { Hint } from './biz/checkout/Hint';
export { RecognitionAddress } from './biz/checkout/RecognitionAddress';
export type { RecognizedAddress } from './biz/checkout/recognised';
export { TitleMessage } from './biz/checkout/TitleMessage';
export { RotationChart } from './biz/design/RotationChart';
export { BuySheet } from './biz/goods/BuySheet';
export { refreshCartCount } from './biz/goods/buying';
export { CommodityItem } from './biz/goods/CommodityItem';
export { ComparisonPrice } from './biz/goods/ComparisonPrice';
export { Framed } from './biz/goods/Framed';
export { GoodsItem } from './biz/goods/GoodsItem';
export { Policy } from './biz/goods/Policy';
export { enterMall } from './biz/mall/enterMall';
export { ShopLogin } from './biz/mall/ShopLogin';
export { ShopStoreList } from './biz/mall/ShopStoreList';
export { menuTarget, openServerMenuItem } from './biz/menu';
export { ActivitReg } from './biz/menus/ActivitReg';
export { NavigatReg } from './biz/menus/NavigatReg';
export { NavigatRegNew } from './biz/menus/NavigatRegNew';
export { Thumb } from './biz/menus/Thumb';
export { entryOf } from './biz/menus/zones';
export { NotLoginPlaceholder } from './biz/notLogin/NotLoginPlaceholder';
export { Overview } from './biz/overview/Overview';
export { BusinessAnalysis } from './biz/panels/BusinessAnalysis';
export { MessageCenter } from './biz/panels/MessageCenter';
export { RecentlyUsed } from './biz/panels/RecentlyUsed';
export { UserLabels } from './biz/potential/UserLabels';
export { UserSources } from './biz/potential/UserSources';
export { gridPosition, isGridManager, isSinkingStaff, isStoreStaff } from './biz/roles';
export { Tabbar } from './biz/Tabbar';
export { GridTasks, TerminalPage } from './biz/terminal/TerminalPage';
export { told } from './biz/told';
export { useAppUpdate } from './biz/update/useAppUpdate';
export { ComTitle } from './ComTitle';
export { Calendar } from './calendar/Calendar';
export { CalendarModal } from './calendar/CalendarModal';
export { DatePicker } from './calendar/DatePicker';
export { pickDate, pickRange } from './calendar/pickDate';
export { Echarts, Echarts as Echarts542, Echarts as EchartsLiquidfill } from './chart/Echarts';
export { DashSecondLine } from './DashSecondLine';
export { EmptyData } from './EmptyData';
export { FocusAwareStatusBar } from './FocusAwareStatusBar';
export { Filter, Filter2 } from './filter/Filter';
export { FilterBody } from './filter/FilterBody';
export type { FilterField, FilterOption, FilterResult } from './filter/fields';
export { ImIcon } from './ImIcon';
export { LoadingSpinner } from './LoadingSpinner';
export { Circle } from './map/Circle';
export { MapView } from './map/MapView';
export { Marker } from './map/Marker';
export { NavigationHeader } from './NavigationHeader';
export { OrderOperationButton } from './OrderOperationButton';
export { openDocument } from './openDocument';
export { OrderForm } from './order/OrderForm';
export { finishOrder } from './payment/finishOrder';
export { payPassword } from './payment/payPassword';
export { allow, Permissions } from './permission';
export { type Region, type Regions, regionNames } from './region/cascade';
export { FourthLevelAddressSelection } from './region/FourthLevelAddressSelection';
export { pickRegion } from './region/pickRegion';
export { registrationRegions } from './region/sources';
export { SignatureCapture, type SignatureRef } from './SignatureCapture';
export { Slider } from './Slider';
export { ScanQRCode } from './scan/ScanQRCode';
export { scan } from './scan/scan';
export { type Action, Actions } from './screen/Actions';
export { Badge } from './screen/Badge';
export { BatchBar } from './screen/BatchBar';
export { BottomBar } from './screen/BottomBar';
export { badgesOf } from './screen/badges';
export { Card } from './screen/Card';
export { CodeField } from './screen/CodeField';
export { CountedInput } from './screen/CountedInput';
export { type Check, check, isBlank, need } from './screen/check';
export { copyText } from './screen/copyText';
export { DetailScreen } from './screen/DetailScreen';
export { Entry, PasswordEntry } from './screen/Entry';
export { type Fact, Facts } from './screen/Facts';
export { FormScreen, MainButton } from './screen/FormScreen';
export { money, volume } from './screen/figures';
export type { Field } from './screen/form/fields';
export { KeyboardScroll } from './screen/KeyboardScroll';
export { ListScreen } from './screen/ListScreen';
export * from './screen/list/criteria';
export { Tabs } from './screen/list/Tabs';
export { Page, useParams } from './screen/Page';
export { Pill } from './screen/Pill';
export { Price } from './screen/Price';
export { ProductRow } from './screen/ProductRow';
export { useReload } from './screen/reload';
export { Stars } from './screen/Stars';
export { StepBar } from './screen/StepBar';
export { Surface } from './screen/Surface';
export { SwipeRow } from './screen/SwipeRow';
export { Table } from './screen/Table';
export { Tick } from './screen/Tick';
export { Timeline } from './screen/Timeline';
export { TopScroll } from './screen/TopScroll';
export { Totals } from './screen/Totals';
export { useCountdown } from './screen/useCountdown';
export { useLeave } from './screen/useLeave';
export { useReturn } from './screen/useReturn';
export { UnknownResult, useSubmission } from './screen/useSubmission';
export { useTicks } from './screen/useTicks';
export { WebContent, WebPage } from './screen/WebPage';
export { Stepper, StepperNew, StepperNew1 } from './stepper/Stepper';
export { AddressDetailDialog } from './suggest/AddressDetailDialog';
export { HotSearch } from './suggest/HotSearch';
export { SelectBank } from './suggest/SelectBank';
export { SelectContact } from './suggest/SelectContact';
export { Suggest } from './suggest/Suggest';
export { Carousel, Carousel as SnapCarousel } from './swiper/Carousel';
export { Swiper } from './swiper/Swiper';
export {
  ActivityFileupload,
  FileUpload,
  FileUpload2,
  FileUpload2n,
  FileUploadBzbx,
  FileUploadCommon,
  FileUploadNew,
  FileUploadPdq,
  FileUploadPj,
  FileUploadPWX,
  FileUploadRetail,
  FileUploadYjbx,
  FileUploadZmd,
  FileUploadZmddb,
  FileUploadZxts,
  FileuploadRegistrate,
  FileuploadVelmora,
} from './upload/uploaders';
export type { UploadItem } from './upload/useUploads';
export { WatermarkView } from './WatermarkView';
export { WebView } from './WebView';
