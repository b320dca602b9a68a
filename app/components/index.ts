export { AtomicStyles } from '../core/AtomicStyles';
export {
  Button,
  IconSvg,
  Image,
  Text,
  TextInput,
  TouchableHighlight,
  TouchableOpacity,
} from '../core/controls';
export { Detail } from '../core/frames/Detail';
export { Detail1 } from '../core/frames/Detail1';
export { List } from '../core/frames/List';
export { useClass } from '../core/frames/useClass';
export { ActivityIndicator, Modal, Toast } from '../core/kit';
export { NavigationService } from '../core/NavigationService';
export { Refused } from '../core/Refused';
export { UpdateRestart } from '../core/UpdateRestart';
export { ComTitle } from './ComTitle';
export { Calendar } from './calendar/Calendar';
export { CalendarModal } from './calendar/CalendarModal';
export { EmptyData } from './EmptyData';
export { FocusAwareStatusBar } from './FocusAwareStatusBar';
export { Filter, Filter2 } from './filter/Filter';
export { LoadingSpinner } from './LoadingSpinner';
export { NavigationHeader } from './NavigationHeader';
export { type Action, Actions } from './screen/Actions';
export { Card } from './screen/Card';
export { type Check, check, isBlank, need } from './screen/check';
export { DetailScreen } from './screen/DetailScreen';
export { type Fact, Facts } from './screen/Facts';
export { FormScreen, MainButton } from './screen/FormScreen';
export type { Field } from './screen/form/fields';
export { ListScreen } from './screen/ListScreen';
export * from './screen/list/criteria';
export { Page, useParams } from './screen/Page';
export { useReload } from './screen/reload';
export { useReturn } from './screen/useReturn';
export { useSubmission } from './screen/useSubmission';
