import { type ActivityIndicatorProps, ActivityIndicator as Spinner } from 'react-native';
import { palette } from '../palette';

export const ActivityIndicator = (props: ActivityIndicatorProps) => (
  <Spinner color={palette.muted} {...props} />
);
