import { type ActivityIndicatorProps, ActivityIndicator as Spinner } from 'react-native';

export const ActivityIndicator = (props: ActivityIndicatorProps) => (
  <Spinner color="#86909C" {...props} />
);
