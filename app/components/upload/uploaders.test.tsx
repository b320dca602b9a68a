import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Text } from 'react-native';
import { backend, signIn } from '../../../test/backend';
import { press } from '../../../test/gestures';
import { Button } from '../../core/controls/Button';
import { Provider } from '../../core/kit';
import { camera, type PickedFile } from '../../platform/camera';
import { isOffline, networkReturns } from '../../platform/network';
import { useAfterUploads } from './pageUploads';
import {
  FileUpload,
  FileUploadCommon,
  FileUploadPdq,
  FileUploadPWX,
  FileUploadZmd,
} from './uploaders';

jest.mock('../permission', () => ({ allow: async () => true }));
jest.mock('../../platform/camera', () => ({ camera: { take: jest.fn(), choose: jest.fn() } }));
jest.mock('../../platform/network', () => ({ isOffline: jest.fn(), networkReturns: jest.fn() }));

const { take, choose } = jest.mocked(camera);

const photo = (name = 'a.jpg', fields = {}) => ({
  uri: `file:///${name}`,
  name,
  type: 'image/jpeg',
  base64: 'AAAA',
  ...fields,
});

let standin: ReturnType<typeof backend>;
beforeEach(async () => {
  jest.resetAllMocks();
  standin = backend();
  await signIn(standin);
});

const draw = (uploader: ReactElement) => render(<Provider>{uploader}</Provider>);

/** Adds a picture with the camera. */
async function add(label: string, file = photo()) {
  take.mockResolvedValueOnce([file]);
  fireEvent.press(await screen.findByRole('button', { name: label, busy: false }));
  fireEvent.press(await screen.findByText('拍照'));
}

test('FileUpload: accepts up to maxLength pictures, and reports the whole list', async () => {
  const onChange = jest.fn();
  draw(<FileUpload maxLength={2} onChange={onChange} />);
  await add('添加图片');
  await add('添加图片', photo('b.jpg'));
  await waitFor(() => expect(onChange).toHaveBeenCalledTimes(2));
  expect(screen.queryByLabelText('添加图片')).not.toBeOnTheScreen();
  const [first, second] = onChange.mock.lastCall[0];
  expect(first).toEqual({ businessId: expect.any(String), path: 'file:///a.jpg' });

  const [remove, removeNext] = screen.getAllByLabelText('删除');
  fireEvent.press(remove as never);
  expect(onChange).toHaveBeenLastCalledWith([second]);
  // Otherwise a double tap would remove the next picture, too.
  expect(screen.getByLabelText('删除')).toBe(removeNext);
  expect(screen.getByLabelText('添加图片')).toBeTruthy();
});

test.each<[string, () => PickedFile[], string[]]>([
  ['and for its upload', () => [photo()], ['stored', 'sent']],
  [
    "and isn't sent if that fails",
    () => {
      throw new Error('无法读取');
    },
    [],
  ],
])('FileUpload: a form waits while a chosen picture is read, %s', async (_, read, expected) => {
  const events: string[] = [];
  const Submit = () => (
    <Button onPress={useAfterUploads(() => events.push('sent'))}>
      <Text>提交</Text>
    </Button>
  );
  draw(
    <>
      <FileUpload onChange={() => events.push('stored')} />
      <Submit />
    </>,
  );
  let finishReading = () => {};
  take.mockImplementationOnce(async () => {
    await new Promise<void>(resolve => {
      finishReading = resolve;
    });
    return read();
  });
  fireEvent.press(await screen.findByRole('button', { name: '添加图片' }));
  fireEvent.press(await screen.findByText('拍照'));
  await waitFor(() => expect(take).toHaveBeenCalled());
  fireEvent.press(screen.getByText('提交'));
  finishReading();
  await screen.findByRole('button', { name: '提交', busy: false });
  expect(events).toEqual(expected);
});

test('useAfterUploads: of several waiting presses, only the last one counts', async () => {
  const events: string[] = [];
  const Choice = ({ name }: { name: string }) => (
    <Button onPress={useAfterUploads(() => events.push(name))}>
      <Text>{name}</Text>
    </Button>
  );
  draw(
    <>
      <FileUpload onChange={() => {}} />
      <Choice name="提交" />
      <Choice name="取消" />
    </>,
  );
  standin.faults.add({ on: 'uploadFile', delay: 1000 });
  await add('添加图片');
  for (const name of ['提交', '取消', '提交']) await press(name);
  await waitFor(() => expect(events).toEqual(['提交']));
});

test('useAfterUploads: without a network, refuses a waiting press instead of sending later', async () => {
  const send = jest.fn();
  const onChange = jest.fn();
  const Submit = () => (
    <Button onPress={useAfterUploads(send)}>
      <Text>提交</Text>
    </Button>
  );
  draw(
    <>
      <FileUpload onChange={onChange} />
      <Submit />
    </>,
  );
  let reconnect = () => {};
  jest.mocked(networkReturns).mockImplementation(
    () =>
      new Promise(resolve => {
        reconnect = resolve;
      }),
  );
  standin.faults.add({ on: 'uploadFile', lost: 'request', times: 1, delay: 100 });
  await add('添加图片');
  fireEvent.press(screen.getByText('提交'));
  jest.mocked(isOffline).mockReturnValue(true);
  await screen.findByText('网络异常，请联网后重试');
  jest.mocked(isOffline).mockReturnValue(false);
  reconnect();
  await waitFor(() => expect(onChange).toHaveBeenCalled());
  await screen.findByRole('button', { name: '提交', busy: false });
  expect(send).not.toHaveBeenCalled();
});

test('FileUploadZmd: shows why a picture was refused, and keeps the others', async () => {
  const onChange = jest.fn();
  const setLoading = jest.fn();
  choose.mockResolvedValueOnce([photo('a.jpg'), photo('b.jpg'), photo('c.jpg')]);
  standin.faults.add({ on: 'uploadFile', refuse: '文件过大', times: 1, delay: 300 });
  draw(
    <FileUploadZmd
      maxLength={5}
      paths={[{ path: 'x' }]}
      onChange={onChange}
      setLoading={setLoading}
    />,
  );
  fireEvent.press(screen.getByLabelText('可再添加4张'));
  await screen.findByText('上传失败:文件过大');
  await waitFor(() => expect(setLoading.mock.calls).toEqual([[true], [false]]));
  expect(choose).toHaveBeenCalledWith({ quality: 0.3, maxCount: 4 });
  expect(onChange.mock.lastCall[0]).toHaveLength(3);
});

test('FileUpload: sends a picture again if no answer comes', async () => {
  const onChange = jest.fn();
  standin.faults.add({ on: 'uploadFile', lost: 'request', times: 1 });
  draw(<FileUpload maxLength={2} onChange={onChange} />);
  await add('添加图片');
  await waitFor(() => expect(onChange).toHaveBeenCalledTimes(1));
  expect(onChange.mock.lastCall[0]).toHaveLength(1);
});

test('FileUpload: ignores a late answer for a removed picture', async () => {
  const onChange = jest.fn();
  standin.faults.add({ on: 'uploadFile', delay: 100 });
  draw(<FileUpload onChange={onChange} />);
  await add('添加图片');
  fireEvent.press(await screen.findByLabelText('删除'));
  await screen.findByRole('button', { name: '添加图片', busy: false });
  expect(onChange).not.toHaveBeenCalled();
});

test("FileUpload: removed pictures don't block later uploads", async () => {
  const onChange = jest.fn();
  standin.faults.add({ on: 'uploadFile', delay: 3_600_000, times: 2 });
  draw(<FileUpload maxLength={2} onChange={onChange} />);
  for (let count = 0; count < 2; count++) {
    await add('添加图片');
    await waitFor(() => expect(standin.sent('uploadFile')).toHaveLength(count + 1));
    fireEvent.press(screen.getByLabelText('删除'));
  }
  await add('添加图片');
  await waitFor(() => expect(onChange).toHaveBeenCalledTimes(1));
});

test('FileUploadPdq: marks a photo without a shop front', async () => {
  const onChange = jest.fn();
  const callBack = jest.fn();
  take.mockResolvedValue([photo()]);
  const front = { doorHead: '1', isSpecialShop: '1', callBack };
  draw(<FileUploadPdq maxLength={2} onChange={onChange} {...front} />);
  fireEvent.press(screen.getByLabelText('上传图片'));
  await waitFor(() => expect(callBack).toHaveBeenCalledTimes(1));
  const [record] = onChange.mock.lastCall[0];
  expect(record).toMatchObject({ id: expect.any(String), isQualified: false });
});

test('FileUploadPWX: refuses pictures of more than 51,200,000 bytes', async () => {
  const onChange = jest.fn();
  draw(<FileUploadPWX paths={[]} onChange={onChange} />);
  await add('上传图片', photo('a.jpg', { size: 51_200_001 }));
  await screen.findByText('图片过大');
  expect(standin.sent('uploadSingleFileByQvz')).toEqual([]);
  await add('上传图片', photo('a.jpg', { size: 51_200_000 }));
  await waitFor(() => expect(onChange).toHaveBeenCalledTimes(1));
});

test("FileUploadCommon: can't add or remove pictures if it isn't editable", () => {
  draw(<FileUploadCommon maxLength={3} editable={false} paths={[{ path: 'http://x/a.jpg' }]} />);
  expect(screen.queryByLabelText('上传图片')).not.toBeOnTheScreen();
  expect(screen.queryByLabelText('删除')).not.toBeOnTheScreen();
  expect(screen.getByLabelText('查看图片')).toBeTruthy();
});
