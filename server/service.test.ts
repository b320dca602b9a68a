import { execFileSync, spawn } from 'node:child_process';
import { once } from 'node:events';
import fs from 'node:fs';
import http, { type ServerResponse } from 'node:http';
import net, { type AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import path from 'node:path';

/** A copy of the project with fake build tools. The page that they build contains the password key. */
let folder: string;
beforeAll(() => {
  folder = fs.mkdtempSync(path.join(tmpdir(), 'portal-'));
  fs.cpSync('scripts', path.join(folder, 'scripts'), { recursive: true });
  fs.mkdirSync(path.join(folder, 'node_modules/.bin'), { recursive: true });
  fs.mkdirSync(path.join(folder, 'build'));
  const packages = ['node_modules/tsx', 'node_modules/.package-lock.json'];
  for (const shared of ['server', 'package.json', 'package-lock.json', ...packages])
    fs.symlinkSync(path.resolve(shared), path.join(folder, shared));
  const tool = (name: string, script: string) =>
    fs.writeFileSync(path.join(folder, 'node_modules/.bin', name), script, { mode: 0o755 });
  tool('npm', '#!/bin/sh\n');
  tool(
    'expo',
    '#!/bin/sh\nmkdir -p "$5"; [ "$FULL_DISK" ] || echo "$EXPO_PUBLIC_PASSWORD_KEY" > "$5/index.html"\n',
  );
});
afterAll(() => fs.rmSync(folder, { recursive: true }));

const env = { PATH: process.env.PATH, NODE_ENV: 'production' } as const;

test('webBuild: keeps older builds, removes unfinished ones, and builds nothing if only back ends change', () => {
  const build = (settings: object) => {
    const script = `import('./scripts/lib/build.mjs')
      .then(({ webBuild }) => webBuild()).then(({ folder }) => process.stdout.write(folder))`;
    const options = { cwd: folder, env: { ...env, ...settings }, encoding: 'utf8' } as const;
    return execFileSync(process.execPath, ['-e', script], options).split('\n').pop() ?? '';
  };
  const served = build({ EXPO_PUBLIC_ENV: 'test' });
  fs.utimesSync(served, 1, 1);
  expect(build({ EXPO_PUBLIC_ENV: 'tset' })).not.toBe(served);
  // As a killed build leaves it.
  fs.mkdirSync(`${served}.1`);
  fs.utimesSync(`${served}.1`, 1, 1);
  build({ EXPO_PUBLIC_ENV: 'prepub' });
  expect(() => build({ EXPO_PUBLIC_ENV: 'development', FULL_DISK: '1' })).toThrow('index.html');
  expect(fs.existsSync(served)).toBe(true);
  expect(fs.readdirSync(path.dirname(served))).toHaveLength(3);
  const addresses = { KDVHOST: 'https://portal.example.com' };
  expect(build({ EXPO_PUBLIC_ENV: 'test', ...addresses })).toBe(served);
});

test('start: reads ".env", survives a closed log, and answers open requests before it ends', async () => {
  const orders: ServerResponse[] = [];
  const backEnd = http.createServer((_, response) => orders.push(response)).listen(0, '127.0.0.1');
  const spare = net.createServer().listen(0);
  await Promise.all([once(backEnd, 'listening'), once(spare, 'listening')]);
  const [backEndPort, PORT] = [backEnd, spare].map(one => `${(one.address() as AddressInfo).port}`);
  spare.close();

  // Other tools need a backslash before a "$".
  const key = "EXPO_PUBLIC_PASSWORD_KEY='a$PATH\\$b#1234567'";
  fs.writeFileSync(path.join(folder, '.env'), `${key}\nKDVHOST=http://127.0.0.1:${backEndPort}\n`);
  const server = spawn(process.execPath, ['scripts/start.mjs'], {
    cwd: folder,
    env: { ...env, PORT, DMSHOST: 'http://127.0.0.1:1' },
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
  expect(await (await fetch(portal)).text()).toBe('a$PATH$b#1234567\n');
  expect((await fetch(`${portal}/dmsapi/leaves-a-line`)).status).toBe(502);

  const silent = net.connect(Number(PORT), '127.0.0.1').on('error', () => {});
  await once(silent, 'connect');
  // The connection breaks while its second request waits for the answer to the first.
  const broken = net.connect(Number(PORT), '127.0.0.1');
  broken.write('GET /kdvapi/lost HTTP/1.1\r\nHost: portal\r\n\r\n'.repeat(2));
  while (!orders.length) await new Promise(done => setTimeout(done, 50));
  broken.destroy();
  const answer = fetch(`${portal}/kdvapi/order`);
  while (orders.length < 2) await new Promise(done => setTimeout(done, 50));
  server.kill();
  while (await answers()) await new Promise(done => setTimeout(done, 50));
  orders[1]?.end('ordered');
  expect(await (await answer).text()).toBe('ordered');
  expect(await ended).toEqual([0, null]);
  backEnd.close();
});
