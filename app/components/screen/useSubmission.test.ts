import { act, renderHook } from '@testing-library/react-native';
import { confirm } from '../../core/popups/dialogs';
import { BackendRefusal, NoAnswer, NotSent } from '../../core/request';
import { ShownError } from '../../core/ShownError';
import { useSubmission } from './useSubmission';

jest.mock('../../core/popups/dialogs');
beforeEach(jest.clearAllMocks);

test.each<[string, unknown, string, number]>([
  ['accepted', undefined, '已提交成功，请勿重复提交', 1],
  ['refused by the back end', new BackendRefusal('库存不足'), '', 2],
  ['refused by the app', new ShownError('请选择'), '', 2],
  ['sent without an answer', new NoAnswer(), '提交结果未知，请先到“采购订单”确认', 1],
  ['answered by another server', new NoAnswer('服务器发生错误502'), '提交结果未知', 1],
  ['answered unreadably', new TypeError(), '提交结果未知', 1],
])('useSubmission: sends again only after a refusal: %s', async (_, failure, message, times) => {
  const send = jest.fn(async () => {});
  if (failure) send.mockRejectedValueOnce(failure);
  const { result } = renderHook(() =>
    useSubmission(send, { lookAt: '采购订单', neverResend: true }),
  );
  await act(() => result.current().catch(() => {}));
  const second = result.current().then(
    () => '',
    (error: Error) => error.message,
  );
  expect(await second).toContain(message);
  expect(send).toHaveBeenCalledTimes(times);
});

test('useSubmission: still asks after an unknown result if the next try had no network', async () => {
  const send = jest.fn().mockRejectedValueOnce(new NoAnswer()).mockRejectedValueOnce(new NotSent());
  const { result } = renderHook(() => useSubmission(send, { lookAt: '待办' }));
  await expect(result.current()).rejects.toThrow('提交结果未知');
  jest.mocked(confirm).mockResolvedValueOnce(true).mockResolvedValueOnce(false);
  await expect(result.current()).rejects.toThrow('网络异常');
  await expect(result.current()).rejects.toThrow('');
  expect(send).toHaveBeenCalledTimes(2);
});

test('useSubmission: a new form for the same record also asks after an unknown result', async () => {
  const send = jest.fn().mockRejectedValueOnce(new NoAnswer());
  const open = (about: string) =>
    renderHook(() => useSubmission(send, { lookAt: '巡店记录', recordKey: about })).result.current;
  await expect(open('transfer 1')()).rejects.toThrow('提交结果未知');
  await open('transfer 2')();
  jest.mocked(confirm).mockResolvedValueOnce(false).mockResolvedValueOnce(true);
  await expect(open('transfer 1')()).rejects.toThrow('');
  expect(send).toHaveBeenCalledTimes(2);
  await open('transfer 1')();
  await open('transfer 1')();
  expect(send).toHaveBeenCalledTimes(4);
  expect(confirm).toHaveBeenCalledTimes(2);
});
