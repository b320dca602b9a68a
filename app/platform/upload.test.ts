import { whileMoving } from './upload';

jest.useFakeTimers();

test('a file may take its time, but not rest for a minute', () => {
  const { signal, onUploadProgress } = whileMoving({});
  for (const loaded of [1, 2, 3]) {
    jest.advanceTimersByTime(50_000);
    onUploadProgress({ loaded, total: 3 } as never);
  }
  expect(signal.aborted).toBe(false);
  jest.advanceTimersByTime(60_000);
  expect(signal.aborted).toBe(true);
});
