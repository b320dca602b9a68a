import { render, screen } from '@testing-library/react-native';
import { backend, signIn } from '../../test/backend';
import { Provider } from '../core/kit/Provider';
import { SelectContact } from './SelectContact';

test('SelectContact: reports the first contact without a tap', async () => {
  const standin = backend();
  await signIn(standin);
  const onChange = jest.fn();
  const [address] = standin.world.addresses;
  render(<SelectContact isShow params={{ id: address?.id }} onChange={onChange} />, {
    wrapper: Provider,
  });
  await screen.findByText(address?.contactPerson ?? '');
  expect(onChange.mock.calls).toEqual([
    [expect.objectContaining({ contact: address?.contactPerson }), true],
  ]);
});
