import { useNavigation } from '@react-navigation/native';
import { NavigationService } from '../../core/NavigationService';
import { useLate } from './useReturn';

/** Goes back from this page, unless the user has already left it. */
export function useLeave() {
  const navigation = useNavigation();
  const late = useLate();
  return () => (navigation.isFocused() ? NavigationService.goBack() : late());
}
