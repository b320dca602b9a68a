import { Toast } from '../../../core/kit';
import { NoAnswer } from '../../../core/request/answers';
import { upload } from '../../../platform/upload';
import type { FileStore } from '../useUploads';
import { mainStore } from './main';
import { evaluationStore, gatewayStore } from './others';

jest.mock('../../../platform/upload');
const uploadMock = jest.mocked(upload);
const showFail = jest.spyOn(Toast, 'fail');

const file = { uri: 'file:///a.jpg', name: 'a.jpg', type: 'image/jpeg' };
const attachment = { id: 7, fileMapperPath: 'http://x/7', fileRealName: '合同.jpg' };
const video = { success: 1, msg: 'http://x/8', type: 'video' };

test.each<[string, FileStore, object | string, object | string]>([
  [
    'mainStore: returns the stored file',
    mainStore('baoxiu'),
    { flag: true, businessId: 5, url: 'http://x/5' },
    { businessId: 5, path: file.uri },
  ],
  ['mainStore: throws if the file is refused', mainStore(), { flag: false }, '上传失败'],
  ["mainStore: throws if the answer isn't JSON", mainStore(), '<html>', '上传图片失败'],
  [
    'gatewayStore: reads JSON within a text',
    gatewayStore,
    JSON.stringify(JSON.stringify({ code: '0', data: [attachment] })),
    { businessId: 7, path: 'http://x/7', url: 'http://x/7', name: '合同.jpg' },
  ],
  [
    'gatewayStore: throws the reason of a refusal',
    gatewayStore,
    { code: 1, msg: '附件过大' },
    '附件过大',
  ],
  [
    'evaluationStore: returns the stored file',
    evaluationStore,
    { code: 0, data: video },
    { url: 'http://x/8', type: 'video' },
  ],
  [
    'evaluationStore: throws the reason of a refusal',
    evaluationStore,
    { code: 1, msg: '格式不支持' },
    '格式不支持',
  ],
])('%s', async (_, store, body, expected) => {
  const text = typeof body === 'string' ? body : JSON.stringify(body);
  uploadMock.mockResolvedValue({ status: 200, text });
  const stored = store(file, {});
  if (typeof expected === 'string') await expect(stored).rejects.toThrow(expected);
  else expect(await stored).toEqual(expected);
});

test.each([
  ['the file was refused', 413, false],
  ['the result is unknown', 502, true],
])('sendFiles: throws that %s', async (_, status, isUnknown) => {
  uploadMock.mockResolvedValue({ status, text: '<html>' });
  const failure = await gatewayStore(file, {}).catch(error => error);
  expect([failure instanceof NoAnswer, failure.message]).toEqual([isUnknown, '上传失败']);
});

test('evaluationStore: shows a message about a stored file', async () => {
  const text = JSON.stringify({ code: 1, msg: '视频将在审核后展示', data: video });
  uploadMock.mockResolvedValue({ status: 200, text });
  expect(await evaluationStore(file, {})).toEqual({ url: 'http://x/8', type: 'video' });
  expect(showFail).toHaveBeenCalledWith('视频将在审核后展示');
});
