import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from '../controls/Text';
import { screenOf } from './registry';

test("screenOf: offers a retry if the code of a page can't be loaded", async () => {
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
