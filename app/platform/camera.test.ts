import { type ImagePickerAsset, launchImageLibraryAsync } from 'expo-image-picker';
import { camera } from './camera';

jest.mock('expo-image-picker', () => ({
  ...jest.requireActual('expo-image-picker'),
  launchImageLibraryAsync: jest.fn(),
}));
jest.mock('./toJpeg', () => ({ toJpeg: async () => ({ uri: 'file:///redrawn.jpg' }) }));

test.each([
  ['image/heic', { uri: 'file:///redrawn.jpg', name: 'a.jpg', type: 'image/jpeg' }],
  ['image/png', { uri: 'file:///a', name: 'a.raw', type: 'image/png' }],
])('camera: hands over %s in a format that browsers show', async (mimeType, expected) => {
  const asset = { uri: 'file:///a', fileName: 'a.raw', mimeType } as ImagePickerAsset;
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets: [asset] });
  expect(await camera.choose()).toMatchObject([expected]);
});
