import { StackActions } from '@react-navigation/native';
import { act } from '@testing-library/react-native';
import { openScreen } from '../../../test/openScreen';
import { NavigationService } from '../../core/NavigationService';
import { useLeave } from './useLeave';
import { useOnReturn } from './useOnReturn';

test('a page that the user has left moves nobody any more; the page in front shows what it did', async () => {
  const back = jest.spyOn(NavigationService, 'goBack').mockImplementation(() => {});
  const renew = jest.fn();
  const leaves: (() => void)[] = [];
  const { navigation } = await openScreen(() => {
    leaves.push(useLeave());
    useOnReturn(renew);
    return null;
  });
  await act(async () => navigation.dispatch(StackActions.push('screen')));
  const leave = leaves.at(-1);
  leave?.();
  expect(back).toHaveBeenCalledTimes(1);
  expect(renew).not.toHaveBeenCalled();

  await act(async () => navigation.dispatch(StackActions.pop()));
  expect(renew).toHaveBeenCalledTimes(1);
  leave?.();
  expect(back).toHaveBeenCalledTimes(1);
  expect(renew).toHaveBeenCalledTimes(2);
});
