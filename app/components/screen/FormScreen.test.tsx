import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import type { Fault } from '../../../server/standin/faults';
import { press, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import type { Option } from '../../api/options';
import { NavigationService } from '../../core/NavigationService';
import { confirm } from '../../core/popups/dialogs';
import { FileUploadZmd } from '../upload/uploaders';
import { FormScreen } from './FormScreen';
import type { Field } from './form/fields';

jest.mock('../permission', () => ({ allow: async () => true }));
jest.mock('../../platform/camera', () => ({
  camera: { choose: async () => [{ uri: 'file:///a.jpg', name: 'a.jpg', type: 'image/jpeg' }] },
}));

afterEach(() => jest.restoreAllMocks());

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

test('FormScreen: waits for running uploads before it sends', async () => {
  await sendWhileUploading({});
  await waitFor(() => expect(send).toHaveBeenCalledTimes(1));
  expect(send).toHaveBeenCalledWith({
    photos: [expect.objectContaining({ path: expect.stringContaining('/file/') })],
  });
});

test("FormScreen: doesn't send if an upload fails", async () => {
  await sendWhileUploading({ refuse: '文件过大' });
  await screen.findByText('上传失败:文件过大');
  await screen.findByRole('button', { name: '提交', busy: false });
  expect(send).not.toHaveBeenCalled();
});

test("FormScreen: doesn't send if something else was opened during the upload", async () => {
  await sendWhileUploading({});
  await act(async () => void confirm('要离开吗？'));
  await screen.findByLabelText('查看图片', { includeHiddenElements: true });
  await act(() => new Promise(done => setTimeout(done, 1000)));
  expect(send).not.toHaveBeenCalled();
});

test('FormScreen: keeps a picture that is uploaded during a look-up', async () => {
  send.mockClear();
  let finishLookUp = (_: { phone: string }) => {};
  const ClaimWithStore = () => (
    <FormScreen<{ photos: object[]; store?: Option; phone?: string }>
      title="理赔"
      initial={{ photos: [] }}
      fields={[
        { kind: 'photos', key: 'photos', label: '照片', uploader: FileUploadZmd, max: 3 },
        {
          kind: 'chips',
          key: 'store',
          label: '门店',
          options: [{ key: 1, name: '旗舰店' }],
          lookUp: () => new Promise(answer => (finishLookUp = answer)),
        },
      ]}
      send={send}
      lookAt="理赔单"
    />
  );
  await openScreen(ClaimWithStore, {
    before: ({ faults }) => faults.add({ on: 'uploadFile', delay: 600 }),
  });
  fireEvent.press(await screen.findByLabelText('上传图片'));
  await screen.findByLabelText('可再添加2张');
  await press('旗舰店');
  const isUploading = () => !!screen.queryByText(/%$/, { includeHiddenElements: true });
  expect(isUploading()).toBe(true);
  await waitFor(() => expect(isUploading()).toBe(false));
  await act(async () => finishLookUp({ phone: '0532-1' }));
  await press('提交');
  await waitFor(() => expect(send).toHaveBeenCalledTimes(1));
  expect(send).toHaveBeenCalledWith({
    photos: [expect.anything()],
    store: { key: 1, name: '旗舰店' },
    phone: '0532-1',
  });
});

interface Line {
  model: string;
  price: string;
}
interface Report {
  store?: { key: number; name: string };
  guide: string;
  lines: Line[];
  agreed: boolean;
}
const line = (model: string, price = ''): Line => ({ model, price });
const fields: Field<Report>[] = [
  {
    kind: 'chips',
    key: 'store',
    label: '门店',
    options: [
      { key: 1, name: '旗舰店' },
      { key: 2, name: '旧店' },
    ],
    lookUp: async ({ store }) => {
      if (store?.key === 2) throw new Error('该门店已关闭');
      return { guide: '刘洋' };
    },
  },
  { kind: 'text', key: 'guide', label: '导购', required: '请输入导购' },
  {
    kind: 'lines',
    key: 'lines',
    label: '商品',
    fields: [
      { kind: 'text', key: 'model', label: '型号' },
      {
        kind: 'amount',
        key: 'price',
        label: '价格',
        required: (_, lineNumber) => `请输入第${lineNumber}件商品的价格`,
      },
    ],
    newLine: () => line(''),
    keepOne: '请至少保留一个商品',
  },
  { kind: 'agreement', key: 'agreed', label: '我已阅读', required: '请先阅读' },
];
const ReportForm = () => (
  <FormScreen<Report>
    title="上报"
    fields={fields}
    initial={{ guide: '', lines: [line('A'), line('B')], agreed: false }}
    send={send}
    lookAt="上报列表"
  />
);

test('FormScreen: checks the agreement first, and shows the faults of all lines together', async () => {
  await openScreen(ReportForm);
  await press('提交');
  await screen.findByText('请先阅读');
  await press('我已阅读');
  await press('提交');
  await screen.findByText('请输入导购');
  await type('导购', '陈静');
  await press('提交');
  await screen.findByText('请输入第1件商品的价格\n请输入第2件商品的价格');
});

test('FormScreen: removing a line keeps the text of the others', async () => {
  await openScreen(ReportForm);
  const prices = () => screen.getAllByLabelText('价格').map(({ props }) => props.value);
  fireEvent.changeText(screen.getAllByLabelText('价格')[1] as never, '12.345');
  fireEvent.press(screen.getAllByText('删除')[0] as never);
  await waitFor(() => expect(prices()).toEqual(['12.34']));
  await press('删除');
  await screen.findByText('请至少保留一个商品');
  await press('+ 添加商品');
  expect(prices()).toEqual(['12.34', '']);
});

test('FormScreen: renders only the lines that a change affects', async () => {
  const rendered = jest.fn();
  const modelBlock: Field<Line> = {
    kind: 'block',
    key: 'model',
    draw: ({ model }) => rendered(model),
  };
  const priceField: Field<Line> = { kind: 'text', key: 'price', label: '价格' };
  await openScreen(() => (
    <FormScreen<Report>
      title="上报"
      fields={[
        { kind: 'text', key: 'guide', label: '导购' },
        {
          kind: 'lines',
          key: 'lines',
          label: '',
          reads: ['guide'],
          fields: () => [modelBlock, priceField],
        },
      ]}
      initial={{ guide: '', lines: [line('A'), line('B')], agreed: false }}
      send={send}
      lookAt="上报列表"
    />
  ));
  rendered.mockClear();
  fireEvent.changeText(screen.getAllByLabelText('价格')[1] as never, '1');
  expect(rendered.mock.calls).toEqual([['B']]);
  await type('导购', '陈静');
  expect(rendered.mock.calls).toEqual([['B'], ['A'], ['B']]);
});

test('FormScreen: applies a choice only if its look-up succeeds', async () => {
  await openScreen(ReportForm);
  const chosen = () => screen.getByRole('radio', { checked: true });
  await press('旗舰店');
  await waitFor(() => expect(screen.getByLabelText('导购').props.value).toBe('刘洋'));
  await press('旧店');
  await screen.findByText('该门店已关闭');
  expect(chosen()).toHaveTextContent('旗舰店');
});

test.each(['回访', undefined])(
  'FormScreen: asks only before changes are lost (title: %s)',
  async title => {
    const back = jest.spyOn(NavigationService, 'goBack').mockImplementation(() => {});
    const isAsked = () => !!screen.queryByText('离开后已填写的内容将丢失。');
    await openScreen(() => (
      <FormScreen<{ text?: string }>
        title={title}
        fields={[{ kind: 'text', key: 'text', label: '内容' }]}
        initial={{}}
        send={send}
        lookAt="回访"
      />
    ));
    const backKey = () => act(async () => void DeviceEventEmitter.emit('hardwareBackPress'));
    await type('内容', '已联系');
    await type('内容', '');
    await backKey();
    expect(isAsked()).toBe(false);
    await type('内容', '已联系');
    await backKey();
    expect(isAsked()).toBe(true);
    await press('离开');
    expect(back).toHaveBeenCalledTimes(1);
  },
);

test('FormScreen: can be left after saving the draft has failed twice', async () => {
  const back = jest.spyOn(NavigationService, 'goBack').mockImplementation(() => {});
  const save = jest.fn(() => Promise.reject(new Error('草稿保存失败')));
  await openScreen(() => (
    <FormScreen<{ text: string }>
      title="评价"
      fields={[{ kind: 'text', key: 'text', label: '评价' }]}
      initial={{ text: '' }}
      leaving={{ content: '确定退出评价吗？', ok: '退出', save }}
      send={send}
      lookAt="评价"
    />
  ));
  await type('评价', '很好');
  const leave = async () => {
    await act(async () => void DeviceEventEmitter.emit('hardwareBackPress'));
    await press('退出');
  };
  await leave();
  await screen.findByText('草稿保存失败');
  expect(save).toHaveBeenCalledWith({ text: '很好' });
  expect(back).not.toHaveBeenCalled();
  await leave();
  expect(save).toHaveBeenCalledTimes(2);
  expect(back).toHaveBeenCalledTimes(1);
});

test('FormScreen: a draft contains a picture whose upload ends while the user is asked', async () => {
  jest.spyOn(NavigationService, 'goBack').mockImplementation(() => {});
  const save = jest.fn(async () => {});
  await openScreen(
    () => (
      <FormScreen<{ text: string; photos: object[] }>
        title="评价"
        fields={[
          { kind: 'text', key: 'text', label: '评价' },
          { kind: 'photos', key: 'photos', label: '照片', uploader: FileUploadZmd, max: 3 },
        ]}
        initial={{ text: '', photos: [] }}
        leaving={{ content: '已编辑的内容将自动保存', ok: '退出', save }}
        send={send}
        lookAt="评价"
      />
    ),
    { before: ({ faults }) => faults.add({ on: 'uploadFile', delay: 1000 }) },
  );
  await type('评价', '很好');
  await press('上传图片');
  await act(async () => void DeviceEventEmitter.emit('hardwareBackPress'));
  await screen.findByText('已编辑的内容将自动保存，还在上传的图片或视频除外');
  const progress = () => screen.queryByText(/%$/, { includeHiddenElements: true });
  await waitFor(() => expect(progress()).not.toBeOnTheScreen());
  await press('退出');
  expect(save).toHaveBeenCalledWith({
    text: '很好',
    photos: [expect.objectContaining({ path: expect.stringContaining('/file/') })],
  });
});

test("FormScreen: can't be left while it is sending, but questions can be answered", async () => {
  const answers: boolean[] = [];
  await openScreen(() => (
    <FormScreen<{ text: string }>
      title="退货"
      fields={[{ kind: 'text', key: 'text', label: '原因' }]}
      initial={{ text: '破损' }}
      leaving={{ content: '确定离开吗？' }}
      send={async () => {
        answers.push(await confirm('库存不足，仍要提交吗？'));
        await new Promise(() => {});
      }}
      lookAt="退货单"
    />
  ));
  const goBack = () => act(async () => void DeviceEventEmitter.emit('hardwareBackPress'));
  await type('原因', '外观破损');
  await press('提交');
  // No spinner is shown during a question.
  const cover = () => screen.getByLabelText('请稍候', { includeHiddenElements: true });
  expect(cover()).toBeEmptyElement();
  await goBack();
  expect(answers).toEqual([false]);
  expect(cover()).not.toBeEmptyElement();
  await goBack();
  expect(screen.queryByText('确定离开吗？')).not.toBeOnTheScreen();
  expect(screen.getByLabelText('请稍候')).toBeOnTheScreen();
});

test('FormScreen: typing clears an option that was chosen from suggestions', async () => {
  send.mockClear();
  await openScreen(() => (
    <FormScreen<{ owner?: Option }>
      title="登记"
      fields={[
        {
          kind: 'find',
          key: 'owner',
          label: '户主',
          required: '请从列表中选择户主',
          find: async text => [{ key: 7, name: `${text}建国` }],
        },
      ]}
      initial={{}}
      send={send}
      lookAt="登记列表"
    />
  ));
  await type('户主', '王');
  fireEvent.press(await screen.findByText('王建国'));
  await waitFor(() => expect(screen.getByLabelText('户主').props.value).toBe('王建国'));
  expect(screen.queryByText('王建国建国')).not.toBeOnTheScreen();
  await type('户主', '王建');
  await press('提交');
  await screen.findByText('请从列表中选择户主');
  fireEvent.press(await screen.findByText('王建建国'));
  await press('提交');
  await waitFor(() => expect(send).toHaveBeenCalledWith({ owner: { key: 7, name: '王建建国' } }));
});

test.each`
  kind       | before           | typed              | after              | reason
  ${'text'}  | ${''}            | ${'yezhubuzaijia'} | ${'yezhubuzaijia'} | ${'input methods type letters first'}
  ${'phone'} | ${'13905320001'} | ${'139075320001'}  | ${'13905320001'}   | ${'the number is complete'}
`(
  'FormScreen: typing $typed into a $kind field with a maximum length gives $after, as $reason',
  async ({ kind, before, typed, after }) => {
    await openScreen(() => (
      <FormScreen
        initial={{ entry: before }}
        fields={[{ kind, key: 'entry', label: '备注', max: kind === 'phone' ? 11 : 10 }]}
        send={send}
        lookAt="理赔单"
      />
    ));
    await type('备注', typed);
    expect(screen.getByLabelText('备注')).toHaveProp('value', after);
  },
);
