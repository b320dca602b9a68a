import { act, screen, waitFor } from '@testing-library/react-native';
import { openScreen } from '../../../../test/openScreen';
import { HostConfig } from '../../../core/HostConfig';
import { Toast } from '../../../core/kit';
import { settings } from '../../../core/settings';
import { album } from '../../../platform/album';
import { camera } from '../../../platform/camera';
import { permissions } from '../../../platform/permissions';
import { download } from '../../../platform/transfer';
import { upload } from '../../../platform/upload';
import { BareWebView } from '../../../platform/WebView';
import { wechat } from '../../../platform/wechat';
import CloudShopWebView from '../CloudShopWebView';
import { checkFile, getFileName, signUploadQuery } from './files';

jest.mock('../../../platform/upload');
jest.mock('../../../platform/transfer', () => ({
  filePart: async (uri: string, name: string) => ({ uri, name }),
  download: jest.fn(),
}));

const toastSpies = [jest.spyOn(Toast, 'fail'), jest.spyOn(Toast, 'info')];
const toasts = () => toastSpies.flatMap(({ mock }) => mock.calls.map(([text]) => text));

beforeAll(() => {
  HostConfig.cloudShop = 'https://cloud.test';
  Object.assign(settings.cloudShop, { key: '1234567890', signingKey: 'k', thumbnail: 'http://t' });
});
beforeEach(() => jest.clearAllMocks());

/** Opens the page. `call` acts as the site: it calls the app, and resolves with the callback's argument. */
async function openSite() {
  const { standin } = await openScreen(CloudShopWebView);
  const page = await waitFor(() => screen.UNSAFE_getByType(BareWebView));
  const webView = page.props.ref.current;
  async function call(type: string, data?: unknown, url = 'https://cloud.test/mb/home') {
    const message = JSON.stringify({ type, data: data && JSON.stringify(data) });
    await act(() => page.props.onMessage({ nativeEvent: { data: message, url } }));
    const script: string = webView.injectJavaScript.mock.calls.splice(0)[0]?.[0] ?? '';
    const answer = jest.fn();
    const site = { location: { origin: 'https://cloud.test' }, [`${type}Callback`]: answer };
    new Function('window', 'location', script)(site, site.location);
    return answer.mock.calls[0]?.[0];
  }
  return { standin, call };
}

test('checkFile, getFileName, signUploadQuery: return the type, the name and the signature of a file', () => {
  const names = ['a/b.mov', 'x.webp', 'x.JPEG', 'x.mpg', 'mp4', '7.png?x', 'a.b.MP4'];
  expect(names.map(checkFile)).toEqual([2, 1, 0, 1, 0, 0, 2]);
  expect(['file:///a/b.jpg', 'https://x/'].map(getFileName)).toEqual(['b.jpg', 'filename']);
  // The expected value comes from "openssl md5 -binary | base64".
  expect(signUploadQuery('accessToken=t&serviceCode=qelmart', 'k')).toBe(
    'nsnLbddDDG1V7ItkVEYoCw==',
  );
});

test('CloudShopWebView: has a way back if the site doesn’t open', async () => {
  await openScreen(CloudShopWebView);
  const page = await waitFor(() => screen.UNSAFE_getByType(BareWebView));
  act(() => page.props.onError?.());
  expect(screen.getByLabelText('返回')).toBeOnTheScreen();
});

test('getInitData: returns the user’s data only to the shop’s site', async () => {
  const { call, standin } = await openSite();
  const stores = standin.world.stores.filter(({ customerId }) => customerId === 501);
  expect(await call('getInitData', { id: 5 })).toMatchObject({
    id: 5,
    userId: 'demo',
    brandCode: 'arvrqvz',
    store: stores.map(({ kdvCode }) => kdvCode).join(),
  });
  expect(await call('getInitData', { id: 5 }, 'https://cloud.test.evil.example/')).toBeUndefined();
  expect(await call('constructor', {})).toBeUndefined();
  standin.faults.add({ on: 'custShopInfo', refuse: '系统繁忙' });
  expect(await call('getInitData')).not.toHaveProperty('store');
});

describe('uploadFile', () => {
  const photo = (uri: string, megabytes: number) => ({
    uri,
    name: 'x',
    type: 'image/jpeg',
    size: megabytes * 1048576,
  });
  const tooLarge = '文件大小不能超过5M，当前文件大小为6M';
  const request = { id: 3, type: 1, actionType: 1, token: 'a+b', imgConfig: { sizeLimit: 5 } };

  test('leaves out files that are too large, and signs the upload', async () => {
    jest.spyOn(camera, 'choose').mockResolvedValue([photo('f:/1.jpg', 6.5), photo('f:/2.jpg', 5)]);
    const stored = { resultCode: '0', data: [{ fileObjId: 'o/2.png' }] };
    jest.mocked(upload).mockResolvedValue({ status: 200, text: JSON.stringify(stored) });
    const { call } = await openSite();
    expect(await call('uploadFile', request)).toEqual({
      id: 3,
      source: [{ type: 1, objectId: 'o/2.png' }],
      failNum: 0,
    });
    expect(toasts()).toEqual(['文件大小不能超过5M，当前文件大小为6.5M']);
    expect(upload).toHaveBeenCalledWith(
      'https://cloud.test/resourceapi/resource/upload?accessToken=a+b&serviceCode=qelmart',
      { file: [{ uri: 'f:/2.jpg', name: '2.jpg' }] },
      expect.objectContaining({
        headers: {
          appKey: '1234567890',
          'X-Sign-For': signUploadQuery('accessToken=a+b&serviceCode=qelmart', 'k'),
        },
      }),
    );
  });

  test('refuses videos that are too long', async () => {
    const video = (length: number) => ({ uri: 'f:/1.mp4', name: 'x', type: 'video/mp4', length });
    const take = jest.spyOn(camera, 'take').mockResolvedValueOnce([video(16)]);
    jest.spyOn(permissions, 'check').mockResolvedValue('granted');
    const { call } = await openSite();
    const videoRequest = { id: 3, type: 2, videoConfig: { timeLimit: 15 } };
    expect(await call('uploadFile', videoRequest)).toEqual({ error: true });
    expect(toasts()).toEqual(['视频时长不能超过15秒']);
    take.mockResolvedValueOnce([video(15.4)]);
    jest.mocked(upload).mockResolvedValue({ status: 200, text: '{"resultCode":0,"data":[]}' });
    expect(await call('uploadFile', videoRequest)).toEqual({ id: 3, source: [], failNum: 0 });
  });

  test.each([
    ['the user cancels', [], '{}', []],
    ['the partner refuses the upload', [photo('f:/1.jpg', 1)], '{"resultCode":7}', ['上传失败']],
    ['the answer is a web page', [photo('f:/1.jpg', 1)], '<html>', ['上传失败']],
    ['all files are too large', [photo('f:/1.jpg', 6)], '{"resultCode":7}', [tooLarge]],
  ])('returns an error if %s', async (_, picked, text, messages) => {
    jest.spyOn(camera, 'choose').mockResolvedValue(picked);
    jest.mocked(upload).mockResolvedValue({ status: 200, text });
    const { call } = await openSite();
    expect(await call('uploadFile', request)).toEqual({ error: true });
    expect(toasts()).toEqual(messages);
  });
});

test('saveFile: returns the files that couldn’t be saved', async () => {
  jest.spyOn(permissions, 'check').mockResolvedValue('granted');
  jest.mocked(download).mockImplementation(async (url, name) => {
    if (url.includes('lost')) throw new Error();
    return name;
  });
  const save = jest.spyOn(album, 'save').mockResolvedValueOnce();
  save.mockRejectedValueOnce(new Error('full'));
  const files = ['a/1.png', 'lost/1.png', 'b/1.png'].map(url => ({ url, type: 1 }));
  const { call } = await openSite();
  expect(await call('saveFile', { id: 9, data: files })).toEqual({
    id: 9,
    failData: files.slice(1),
  });
  expect(save.mock.calls[0]?.[0]).not.toBe(save.mock.calls[1]?.[0]);
  expect(await call('saveFile', { id: 9, data: 'x' })).toEqual({ id: 9, failData: false });
});

test('share: shares pages in chats and in moments', async () => {
  const { call } = await openSite();
  const data = { title: '新品', url: 'https://cloud.test/1' };
  await call('share', { type: 2, data });
  expect(toasts()).toEqual(['请先安装微信']);
  jest.spyOn(wechat, 'isInstalled').mockResolvedValue(true);
  const sharePage = jest.spyOn(wechat, 'sharePage').mockResolvedValue(false);
  for (const channel of [1, 2]) await call('share', { type: 2, data: { ...data, channel } });
  const card = { title: '新品', description: '描述', thumbnail: 'http://t', page: data.url };
  expect(sharePage.mock.calls).toEqual([[{ ...card, scene: 0 }], [{ ...card, scene: 1 }]]);
});
