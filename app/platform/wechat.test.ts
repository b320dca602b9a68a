import { requireOptionalNativeModule } from 'expo-modules-core';
import { AppState } from 'react-native';
import { toJpeg } from './toJpeg';
import { wechat } from './wechat';

jest.mock('expo-modules-core', () => {
  const mockNative = { send: jest.fn() };
  const core = jest.requireActual('expo-modules-core');
  return { ...core, requireOptionalNativeModule: () => mockNative };
});
const { send } = requireOptionalNativeModule('Wechat') as unknown as { send: jest.Mock };

jest.mock('expo-file-system', () => ({
  File: class {
    contentUri: string;
    constructor(uri: string) {
      this.contentUri = `content:${uri}`;
    }
  },
}));
jest.mock('./transfer', () => ({ download: async () => 'file' }));
jest.mock('./toJpeg', () => ({ toJpeg: jest.fn(async () => ({ base64: 'small' })) }));
jest.mock('react-native/Libraries/Image/Image', () => ({
  default: { getSize: async () => ({ width: 9, height: 9 }) },
}));

const page = { title: '新品', description: '', page: 'https://p.test', thumbnail: 't', scene: 0 };

test('wechat: sends cards with a small picture, or without a picture if that fails', async () => {
  send.mockResolvedValue(true);
  const program = { ...page, id: 'gh_1', path: 'goods', version: 0 };
  expect(await wechat.shareProgram(program)).toBe(true);
  const { id, ...card } = program;
  expect(send).toHaveBeenLastCalledWith({ ...card, program: id, thumbnail: 'small' });
  jest.mocked(toJpeg).mockRejectedValueOnce(new Error('no picture'));
  await wechat.sharePage(page);
  expect(send).toHaveBeenLastCalledWith({ ...page, thumbnail: '' });
  send.mockResolvedValue(null);
  await expect(wechat.sharePage(page)).rejects.toThrow('打开微信失败');
});

test('wechat: resolves when the user returns from WeChat without an answer', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  send.mockReturnValue(new Promise(() => {}));
  const result = wechat.sharePicture('https://p.test/1.png');
  await new Promise(done => setTimeout(done));
  expect(send).toHaveBeenLastCalledWith({ picture: 'content:file', scene: 0 });
  const setState = (state: string) => {
    for (const [, listener] of listen.mock.calls) listener(state as never);
  };
  const settled = jest.fn();
  result.then(settled);
  // An iPhone's first share switches between the apps by itself.
  for (const state of ['inactive', 'background', 'active', 'inactive', 'background'])
    setState(state);
  await new Promise(done => setTimeout(done, 1200));
  expect(settled).not.toHaveBeenCalled();
  setState('active');
  expect(await result).toBe(false);
});
