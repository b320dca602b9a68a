import { Toast } from '../../../core/kit';
import { upload } from '../../../platform/upload';
import type { FileStore } from '../useUploads';
import { mainStore } from './main';
import { evaluationStore, gatewayStore } from './others';

jest.mock('../../../platform/upload');
const answer = jest.mocked(upload);
const said = jest.spyOn(Toast, 'fail');

const file = { uri: 'file:///a.jpg', name: 'a.jpg', type: 'image/jpeg' };
const attachment = { id: 7, fileMapperPath: 'http://x/7', fileRealName: '合同.jpg' };
const video = { success: 1, msg: 'http://x/8', type: 'video' };

test.each<[string, FileStore, object | string, object | string]>([
  [
    'the main back end keeps it',
    mainStore('baoxiu'),
    { flag: true, businessId: 5, url: 'http://x/5' },
    { businessId: 5, path: file.uri },
  ],
  ['the main back end refuses it', mainStore(), { flag: false }, '上传失败'],
  ['the answer is no JSON', mainStore(), '<html>', '上传图片失败'],
  [
    'the gateway keeps it, in a text within the text',
    gatewayStore,
    JSON.stringify(JSON.stringify({ code: '0', data: [attachment] })),
    { businessId: 7, path: 'http://x/7', url: 'http://x/7', name: '合同.jpg' },
  ],
  ['the gateway refuses it', gatewayStore, { code: 1, msg: '附件过大' }, '附件过大'],
  [
    'an evaluation keeps it',
    evaluationStore,
    { code: 0, data: video },
    { url: 'http://x/8', type: 'video' },
  ],
  ['an evaluation refuses it', evaluationStore, { code: 1, msg: '格式不支持' }, '格式不支持'],
])('%s', async (_, store, body, outcome) => {
  const text = typeof body === 'string' ? body : JSON.stringify(body);
  answer.mockResolvedValue({ status: 200, text });
  const stored = store(file, {});
  if (typeof outcome === 'string') await expect(stored).rejects.toThrow(outcome);
  else expect(await stored).toEqual(outcome);
});

test('what a back end says of a file that it keeps is told, and the file stays', async () => {
  const text = JSON.stringify({ code: 1, msg: '视频将在审核后展示', data: video });
  answer.mockResolvedValue({ status: 200, text });
  expect(await evaluationStore(file, {})).toEqual({ url: 'http://x/8', type: 'video' });
  expect(said).toHaveBeenCalledWith('视频将在审核后展示');
});
