/**
 * The part of the component library that no page uses: the files in this folder, and parts of other blocks. Pages
 * must not import from here: move a component when you need it.
 */

export { HomeSlider } from '../business/cards/HomeSlider';
export { ShopLogin } from '../business/mall/ShopLogin';
export { ShopStoreList } from '../business/mall/ShopStoreList';
export { openAcademy } from '../business/menus/academy';
export { Tabbar } from '../business/menus/Tabbar';
export { NotLoginPlaceholder } from '../business/notLogin/NotLoginPlaceholder';
export { finishOrder } from '../business/payment/finishOrder';
export { UserLabels } from '../business/potential/UserLabels';
export { UserSources } from '../business/potential/UserSources';
export { InventoryReconciliationMask } from '../business/statements/InventoryReconciliationMask';
export { MaskQRCode } from '../business/training/MaskQRCode';
export { Echarts as Echarts542 } from '../components/chart/Echarts';
export type { FilterField, FilterOption, FilterResult } from '../components/filter/fields';
export { Carousel as SnapCarousel } from '../components/swiper/Carousel';
export { FileUpload2, FileUploadYjbx } from '../components/upload/uploaders';
export { WebView } from '../components/WebView';
export { TouchableHighlight, TouchableOpacity } from '../core/controls';
export { List } from '../core/frames/List';
export { getCookieDomain } from '../core/HostConfig';
export { Drawer, Modal } from '../core/kit';
export {
  createStylesWithTheme,
  fixStyleArr,
  getBaseWindowHeight,
  getBaseWindowWidth,
  getScale,
  getScaleFactor,
  toIntRem,
  toPixel,
} from '../core/StyleFactory';
export { UpdateRestart } from '../core/UpdateRestart';
export { ActivitReg } from './ActivitReg';
export { BusinessAnalysis } from './BusinessAnalysis';
export { Circle } from './Circle';
export { ComTitle } from './ComTitle';
export { ConfirmModel } from './ConfirmModel';
export { DatePicker } from './DatePicker';
export { Detail1 } from './Detail1';
export { EchartsLiquidfill } from './EchartsLiquidfill';
export { ExpandMaintain } from './ExpandMaintain';
export { FourthLevelAddressSelection } from './FourthLevelAddressSelection';
export { GoodsItem } from './GoodsItem';
export { GotItMask } from './GotItMask';
export { HotSearch } from './HotSearch';
export { ImIcon } from './ImIcon';
export { LoadingSpinner } from './LoadingSpinner';
export { MaskSelect } from './MaskSelect';
export { MessageMask } from './MessageMask';
export { NavigatReg } from './NavigatReg';
export { OrderOperationButton } from './OrderOperationButton';
export { ProcurementGoodsGrid } from './ProcurementGoodsGrid';
export { ProcurementHeader } from './ProcurementHeader';
export { RadarChart } from './RadarChart';
export { SalesSummary } from './SalesSummary';
export { SelectBank } from './SelectBank';
export { SelectContact } from './SelectContact';
export { SigningPowerOfAttorney } from './SigningPowerOfAttorney';
export { Stock } from './Stock';
export { useClass } from './useClass';
export { WatermarkView } from './WatermarkView';
