import { act, renderHook } from '@testing-library/react-native';
import { Refused } from '../../core/Refused';
import { NoAnswer, Refusal } from '../../core/request';
import { useSubmission } from './useSubmission';

test.each<[string, unknown, string, number]>([
  ['accepted', undefined, '已提交成功，请勿重复提交', 1],
  ['refused by the back end', new Refusal('库存不足'), '', 2],
  ['refused on the phone', new Refused('请选择'), '', 2],
  ['left without an answer', new NoAnswer(), '提交结果未知，请先到“采购订单”确认', 1],
  ['answered by something else', new NoAnswer('服务器发生错误502'), '提交结果未知', 1],
  ['answered in a way nobody can read', new TypeError(), '提交结果未知', 1],
])('what was %s', async (_, failure, again, times) => {
  const send = jest.fn(async () => {});
  if (failure) send.mockRejectedValueOnce(failure);
  const { result } = renderHook(() => useSubmission(send, { lookAt: '采购订单', never: true }));
  await act(() => result.current().catch(() => {}));
  const second = result.current().then(
    () => '',
    (error: Error) => error.message,
  );
  expect(await second).toContain(again);
  expect(send).toHaveBeenCalledTimes(times);
});
