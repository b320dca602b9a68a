import { type ImagePickerAsset, launchImageLibraryAsync } from 'expo-image-picker';
import { camera } from './camera';

jest.mock('expo-image-picker', () => ({
  ...jest.requireActual('expo-image-picker'),
  launchImageLibraryAsync: jest.fn(),
}));
jest.mock('./toJpeg', () => ({
  async toJpeg(uri: string) {
    if (uri.includes('undecodable')) throw new Error('Could not decode');
    return { uri: 'file:///redrawn.jpg' };
  },
}));

test("camera: keeps the original of a picture that the phone can't decode", async () => {
  const assets = ['undecodable', 'b'].map(
    name =>
      ({ uri: `file:///${name}`, fileName: name, mimeType: 'image/heic' }) as ImagePickerAsset,
  );
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets });
  expect(await camera.choose({ maxCount: 2 })).toMatchObject([
    { uri: 'file:///undecodable', type: 'image/heic' },
    { uri: 'file:///redrawn.jpg' },
  ]);
  await expect(camera.choose({ base64: true })).rejects.toThrow('无法读取所选文件');
});

test.each([
  ['image/heic', { uri: 'file:///redrawn.jpg', name: 'a.jpg', type: 'image/jpeg' }],
  ['image/png', { uri: 'file:///a', name: 'a.raw', type: 'image/png' }],
])('camera: hands over %s in a format that browsers show', async (mimeType, expected) => {
  const asset = { uri: 'file:///a', fileName: 'a.raw', mimeType } as ImagePickerAsset;
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets: [asset] });
  expect(await camera.choose()).toMatchObject([expected]);
});

test('camera: lets users choose any number of pictures', async () => {
  await camera.choose({ maxCount: Number.POSITIVE_INFINITY });
  const anyNumber = { allowsMultipleSelection: true, selectionLimit: 0 };
  expect(launchImageLibraryAsync).toHaveBeenLastCalledWith(expect.objectContaining(anyNumber));
});
