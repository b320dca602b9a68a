import { renderHook } from '@testing-library/react-native';
import { backend, signIn } from '../../../test/backend';
import { newUser } from './endUser';
import { useKnownUser } from './useKnownUser';

test('useKnownUser: returns no look-up once an order goes to a warehouse', async () => {
  const standin = backend();
  await signIn(standin);
  const user = { ...newUser, phone: '13900001111' };
  const { result, rerender } = renderHook(
    (receiver: typeof user | undefined) => useKnownUser(receiver, '1', () => {}),
    { initialProps: user },
  );
  expect(result.current.current).toBeDefined();
  rerender(undefined);
  expect(result.current.current).toBeUndefined();
});
