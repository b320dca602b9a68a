import { limitConcurrency } from './limitConcurrency';

test('limitConcurrency: starts the next task when one has ended or failed', async () => {
  const runLimited = limitConcurrency(2);
  const started: string[] = [];
  const ends: Record<string, (error?: Error) => void> = {};
  const run = (name: string) =>
    runLimited(
      () =>
        new Promise<void>((resolve, reject) => {
          started.push(name);
          ends[name] = error => (error ? reject(error) : resolve());
        }),
    );
  const tasks = ['a', 'b', 'c', 'd'].map(run);
  expect(started).toEqual(['a', 'b']);
  ends.b?.(new Error('no line'));
  await expect(tasks[1]).rejects.toThrow('no line');
  expect(started).toEqual(['a', 'b', 'c']);
  ends.a?.();
  await tasks[0];
  expect(started).toEqual(['a', 'b', 'c', 'd']);
});
