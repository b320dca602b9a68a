import { useNavigation } from '@react-navigation/native';
import { NavigationService } from '../../core/NavigationService';
import { useReloadInFront } from './useOnReturn';

/** Goes back from this page, unless the user has already left it. */
export function useLeave() {
  const navigation = useNavigation();
  const reloadInFront = useReloadInFront();
  return () => (navigation.isFocused() ? NavigationService.goBack() : reloadInFront());
}
