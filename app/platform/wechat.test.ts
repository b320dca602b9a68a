import { requireOptionalNativeModule } from 'expo-modules-core';
import { AppState } from 'react-native';
import { redraw } from './redraw';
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
jest.mock('./redraw', () => ({ redraw: jest.fn(async () => ({ base64: 'small' })) }));
jest.mock('react-native/Libraries/Image/Image', () => ({
  default: { getSize: async () => ({ width: 9, height: 9 }) },
}));

const page = { title: '新品', description: '', page: 'https://p.test', thumbnail: 't', scene: 0 };

test('a card goes with a small picture, or without one', async () => {
  send.mockResolvedValue(true);
  const program = { ...page, id: 'gh_1', path: 'goods', version: 0 };
  expect(await wechat.shareProgram(program)).toBe(true);
  const { id, ...card } = program;
  expect(send).toHaveBeenLastCalledWith({ ...card, program: id, thumbnail: 'small' });
  jest.mocked(redraw).mockRejectedValueOnce(new Error('no picture'));
  await wechat.sharePage(page);
  expect(send).toHaveBeenLastCalledWith({ ...page, thumbnail: '' });
  send.mockResolvedValue(null);
  await expect(wechat.sharePage(page)).rejects.toThrow('打开微信失败');
});

test('whoever stays in WeChat and comes back by hand finds the app at work again', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  send.mockReturnValue(new Promise(() => {}));
  const sent = wechat.sharePicture('https://p.test/1.png');
  await new Promise(done => setTimeout(done));
  expect(send).toHaveBeenLastCalledWith({ picture: 'content:file', scene: 0 });
  const tell = (state: string) => {
    for (const [, listener] of listen.mock.calls) listener(state as never);
  };
  const settled = jest.fn();
  sent.then(settled);
  // An iPhone's first card goes back and forth by itself.
  for (const state of ['inactive', 'background', 'active', 'inactive', 'background']) tell(state);
  await new Promise(done => setTimeout(done, 1200));
  expect(settled).not.toHaveBeenCalled();
  tell('active');
  expect(await sent).toBe(false);
});
