export { ComTitle } from './ComTitle';
export { EmptyData } from './EmptyData';
export { FocusAwareStatusBar } from './FocusAwareStatusBar';
export { LoadingSpinner } from './LoadingSpinner';
export { NavigationHeader } from './NavigationHeader';
