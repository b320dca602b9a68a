import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { Fault } from '../../../server/standin/faults';
import { press } from '../../../test/hands';
import { openScreen } from '../../../test/openScreen';
import { FileUploadZmd } from '../upload/uploaders';
import { FormScreen } from './FormScreen';

jest.mock('../permission', () => ({ allow: async () => true }));
jest.mock('../../platform/camera', () => ({
  camera: { choose: async () => [{ uri: 'file:///a.jpg', name: 'a.jpg', type: 'image/jpeg' }] },
}));

const send = jest.fn(async () => {});
const Claim = () => (
  <FormScreen<{ photos: object[] }, void>
    title="理赔"
    initial={{ photos: [] }}
    fields={[{ kind: 'photos', key: 'photos', label: '照片', uploader: FileUploadZmd, max: 3 }]}
    send={send}
    lookAt="理赔单"
  />
);

async function sendWhileUploading(fault: Partial<Fault>) {
  send.mockClear();
  await openScreen(Claim, {
    before: ({ faults }) => faults.add({ on: 'uploadFile', delay: 400, ...fault }),
  });
  fireEvent.press(await screen.findByLabelText('上传图片'));
  await screen.findByLabelText('可再添加2张');
  await press('提交');
  expect(send).not.toHaveBeenCalled();
}

test('a form waits for its pictures, and goes with them', async () => {
  await sendWhileUploading({});
  await waitFor(() => expect(send).toHaveBeenCalledTimes(1));
  expect(send).toHaveBeenCalledWith({
    photos: [expect.objectContaining({ path: expect.stringContaining('/file/') })],
  });
});

test('a form stays when a picture that it waited for is refused', async () => {
  await sendWhileUploading({ refuse: '文件过大' });
  await screen.findByText('上传失败:文件过大');
  await screen.findByRole('button', { name: '提交', busy: false });
  expect(send).not.toHaveBeenCalled();
});
