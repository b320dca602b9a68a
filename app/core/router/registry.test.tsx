import { fireEvent, screen } from '@testing-library/react-native';
import { openScreen } from '../../../test/openScreen';
import { Text } from '../controls/Text';
import { screenOf } from './registry';

test("screenOf: offers a retry and a way back if the code of a page can't be loaded", async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const load = jest
    .fn()
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValue({ default: () => <Text>the page</Text> });
  const { navigation } = await openScreen(screenOf({ load, headerShown: false }));
  const retry = await screen.findByText('页面加载失败');
  expect(navigation.getCurrentOptions()).toMatchObject({ headerShown: true });
  fireEvent.press(retry);
  await screen.findByText('the page');
  expect(navigation.getCurrentOptions()).toMatchObject({ headerShown: false });
});
