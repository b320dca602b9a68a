import { abortWhenStalled } from './upload';

jest.useFakeTimers();

test('abortWhenStalled: aborts after a minute without progress, not after a long upload', () => {
  const { signal, onUploadProgress } = abortWhenStalled({});
  for (const loaded of [1, 2, 3]) {
    jest.advanceTimersByTime(50_000);
    onUploadProgress({ loaded, total: 3 } as never);
  }
  expect(signal.aborted).toBe(false);
  jest.advanceTimersByTime(60_000);
  expect(signal.aborted).toBe(true);
});
