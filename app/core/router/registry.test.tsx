import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from '../controls/Text';
import { screenOf } from './registry';

test('a page whose code could not be fetched is asked for again', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const load = jest
    .fn()
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValue({ default: () => <Text>the page</Text> });
  const Screen = screenOf({ load });
  render(<Screen />);
  fireEvent.press(await screen.findByText('页面加载失败'));
  await screen.findByText('the page');
});
