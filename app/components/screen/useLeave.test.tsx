import { StackActions } from '@react-navigation/native';
import { act } from '@testing-library/react-native';
import { openScreen } from '../../../test/openScreen';
import { NavigationService } from '../../core/NavigationService';
import { useLeave } from './useLeave';

test('a page that the user has left moves nobody any more', async () => {
  const back = jest.spyOn(NavigationService, 'goBack').mockImplementation(() => {});
  let leave = () => {};
  const { navigation } = await openScreen(() => {
    leave = useLeave();
    return null;
  });
  leave();
  expect(back).toHaveBeenCalledTimes(1);
  const late = leave;
  await act(async () => navigation.dispatch(StackActions.push('screen')));
  late();
  expect(back).toHaveBeenCalledTimes(1);
});
