import { newestOnly } from './newestOnly';

/** A back end that answers when the test says so. */
function slow() {
  const sent: number[] = [];
  const answers: { resolve: () => void; reject: (error: Error) => void }[] = [];
  const send = newestOnly<number>(value => {
    sent.push(value);
    return new Promise<void>((resolve, reject) => answers.push({ resolve, reject }));
  });
  const rest = () => new Promise(done => setTimeout(done));
  return { sent, answers, send, rest };
}

test('one value travels at a time, and the newest goes next', async () => {
  const { sent, answers, send, rest } = slow();
  const all = [send(3), send(4), send(5)];
  expect(sent).toEqual([3]);
  answers[0]?.resolve();
  await rest();
  expect(sent).toEqual([3, 5]);
  answers[1]?.resolve();
  await Promise.all(all);
  send(6);
  expect(sent).toEqual([3, 5, 6]);
});

test('only the failure of the last value counts', async () => {
  const { sent, answers, send, rest } = slow();
  const first = send(3);
  send(4);
  answers[0]?.reject(new Error('lost'));
  await rest();
  answers[1]?.resolve();
  await expect(first).resolves.toBeUndefined();

  const second = send(5);
  answers[2]?.reject(new Error('refused'));
  await expect(second).rejects.toThrow('refused');
  send(6);
  expect(sent).toEqual([3, 4, 5, 6]);
});
