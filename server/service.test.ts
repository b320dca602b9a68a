import { execFileSync, spawn } from 'node:child_process';
import { once } from 'node:events';
import fs from 'node:fs';
import http, { type ServerResponse } from 'node:http';
import net, { type AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import path from 'node:path';

/** A copy of the project with a fake build tool, which takes no time. */
let folder: string;
beforeAll(() => {
  folder = fs.mkdtempSync(path.join(tmpdir(), 'portal-'));
  fs.cpSync('scripts', path.join(folder, 'scripts'), { recursive: true });
  fs.mkdirSync(path.join(folder, 'node_modules/.bin'), { recursive: true });
  fs.mkdirSync(path.join(folder, 'build'));
  const packages = ['node_modules/tsx', 'node_modules/.package-lock.json', 'build/node'];
  for (const shared of ['server', 'package.json', 'package-lock.json', ...packages])
    fs.symlinkSync(path.resolve(shared), path.join(folder, shared));
  const tool = '#!/bin/sh\nmkdir -p "$5" && echo "the app" > "$5/index.html"\n';
  fs.writeFileSync(path.join(folder, 'node_modules/.bin/expo'), tool, { mode: 0o755 });
});
afterAll(() => fs.rmSync(folder, { recursive: true }));

const env = { PATH: process.env.PATH, NODE_ENV: 'production' } as const;

test('who has the app open keeps its code while settings are tried; addresses build nothing', () => {
  const build = (settings: string) => {
    fs.writeFileSync(path.join(folder, '.env'), settings);
    const script = `import('./scripts/lib/build.mjs')
      .then(({ webBuild }) => webBuild()).then(({ folder }) => process.stdout.write(folder))`;
    return execFileSync(process.execPath, ['-e', script], { cwd: folder, env, encoding: 'utf8' });
  };
  const served = build('EXPO_PUBLIC_ENV=test');
  fs.utimesSync(served, 1, 1);
  expect(build('EXPO_PUBLIC_ENV=tset')).not.toBe(served);
  build('EXPO_PUBLIC_ENV=prepub');
  expect(fs.existsSync(served)).toBe(true);
  expect(build('EXPO_PUBLIC_ENV=test\nKDVHOST=https://portal.example.com')).toBe(served);
  fs.rmSync(path.join(folder, '.env'));
});

test('the server outlives its log, and ends once it has answered what was asked', async () => {
  const orders: ServerResponse[] = [];
  const backEnd = http.createServer((_, response) => orders.push(response)).listen(0, '127.0.0.1');
  const spare = net.createServer().listen(0);
  await Promise.all([once(backEnd, 'listening'), once(spare, 'listening')]);
  const [behind, PORT] = [backEnd, spare].map(one => `${(one.address() as AddressInfo).port}`);
  spare.close();

  const server = spawn(process.execPath, ['scripts/start.mjs'], {
    cwd: folder,
    env: { ...env, PORT, KDVHOST: `http://127.0.0.1:${behind}`, DMSHOST: 'http://127.0.0.1:1' },
  });
  server.stdout.destroy();
  server.stderr.destroy();
  const ended = once(server, 'exit');
  const portal = `http://127.0.0.1:${PORT}`;
  const answers = () =>
    fetch(portal).then(
      ({ ok }) => ok,
      () => false,
    );
  while (server.exitCode === null && !(await answers()))
    await new Promise(done => setTimeout(done, 50));
  expect((await fetch(`${portal}/dmsapi/leaves-a-line`)).status).toBe(502);

  const silent = net.connect(Number(PORT), '127.0.0.1').on('error', () => {});
  await once(silent, 'connect');
  const answer = fetch(`${portal}/kdvapi/order`);
  while (!orders.length) await new Promise(done => setTimeout(done, 50));
  server.kill();
  while (await answers()) await new Promise(done => setTimeout(done, 50));
  orders[0]?.end('ordered');
  expect(await (await answer).text()).toBe('ordered');
  expect(await ended).toEqual([0, null]);
  backEnd.close();
});
