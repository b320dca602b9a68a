import { useNavigation } from '@react-navigation/native';
import { NavigationService } from '../../core/NavigationService';

/** Goes back from this page. Whoever has left it by themselves meanwhile stays where they are. */
export function useLeave() {
  const navigation = useNavigation();
  return () => {
    if (navigation.isFocused()) NavigationService.goBack();
  };
}
