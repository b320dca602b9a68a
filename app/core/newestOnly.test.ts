import { newestOnly } from './newestOnly';

/** A back end whose requests the test answers. */
function slowBackEnd() {
  const sent: number[] = [];
  const answers: { resolve: () => void; reject: (error: Error) => void }[] = [];
  const send = newestOnly<number>(value => {
    sent.push(value);
    return new Promise<void>((resolve, reject) => answers.push({ resolve, reject }));
  });
  const nextTick = () => new Promise(done => setTimeout(done));
  return { sent, answers, send, nextTick };
}

test('newestOnly: sends one value at a time, and then the latest', async () => {
  const { sent, answers, send, nextTick } = slowBackEnd();
  const sending = [send(3), send(4), send(5)];
  expect(sent).toEqual([3]);
  answers[0]?.resolve();
  await nextTick();
  expect(sent).toEqual([3, 5]);
  answers[1]?.resolve();
  await Promise.all(sending);
  send(6);
  expect(sent).toEqual([3, 5, 6]);
});

test('newestOnly: rejects only when the last value fails', async () => {
  const { sent, answers, send, nextTick } = slowBackEnd();
  const first = send(3);
  send(4);
  answers[0]?.reject(new Error('lost'));
  await nextTick();
  answers[1]?.resolve();
  await expect(first).resolves.toBeUndefined();

  const second = send(5);
  answers[2]?.reject(new Error('refused'));
  await expect(second).rejects.toThrow('refused');
  send(6);
  expect(sent).toEqual([3, 4, 5, 6]);
});
