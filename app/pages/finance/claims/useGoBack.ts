import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { BackHandler } from 'react-native';
import { useParams } from '../../../ComponentLibrary';

/** Calls the param `goBack` when the phone's back key leaves the page. */
export function useGoBack() {
  const navigation = useNavigation();
  const { goBack } = useParams<{ goBack: () => void }>();
  useEffect(() => {
    if (!goBack) return;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      if (navigation.isFocused()) goBack();
      return false;
    });
    return () => subscription.remove();
  }, [navigation, goBack]);
}
