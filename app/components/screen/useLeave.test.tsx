import { StackActions } from '@react-navigation/native';
import { act } from '@testing-library/react-native';
import { openScreen } from '../../../test/openScreen';
import { NavigationService } from '../../core/NavigationService';
import { useLeave } from './useLeave';
import { useOnReturn } from './useOnReturn';

test('useLeave: reloads the page in front if the user has already left', async () => {
  const back = jest.spyOn(NavigationService, 'goBack').mockImplementation(() => {});
  const reload = jest.fn();
  const leaves: (() => void)[] = [];
  const { navigation } = await openScreen(() => {
    leaves.push(useLeave());
    useOnReturn(reload);
    return null;
  });
  await act(async () => navigation.dispatch(StackActions.push('screen')));
  const leave = leaves.at(-1);
  leave?.();
  expect(back).toHaveBeenCalledTimes(1);
  expect(reload).not.toHaveBeenCalled();

  await act(async () => navigation.dispatch(StackActions.pop()));
  expect(reload).toHaveBeenCalledTimes(1);
  leave?.();
  expect(back).toHaveBeenCalledTimes(1);
  expect(reload).toHaveBeenCalledTimes(2);
});
