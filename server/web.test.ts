import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import http, { type IncomingMessage, type RequestListener, Server } from 'node:http';
import net, { type AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { settingsIn } from './settings';
import { createStandin } from './standin';
import { builtPages, createWebServer } from './web';

const open: net.Server[] = [];
const listen = async (server: net.Server) => {
  open.push(server);
  await new Promise<void>(done => server.listen(0, '127.0.0.1', done));
  return `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
};
afterEach(() => {
  for (const server of open.splice(0)) {
    if (server instanceof Server) server.closeAllConnections();
    server.close();
  }
});

/** What the server writes to its log. */
const log: string[] = [];
beforeEach(() => {
  log.length = 0;
  jest.spyOn(console, 'error').mockImplementation(line => log.push(line));
});

/** Sends exactly this text, and gives all that came back until the connection closed. */
const send = (address: string, text: string) =>
  new Promise<string>(resolve => {
    let told = '';
    const line = net.connect(Number(new URL(address).port), '127.0.0.1', () => line.write(text));
    line.on('data', part => {
      told += part;
    });
    line.on('error', ({ message }) => {
      told += message;
    });
    line.on('close', () => resolve(told));
  });

/** Sends the path unchanged: `fetch` would normalise it. */
const ask = (address: string, target: string, options: http.RequestOptions = {}, body?: string) =>
  new Promise<IncomingMessage & { text: string }>((resolve, reject) => {
    const { hostname, port } = new URL(address);
    const request = http.request({ hostname, port, path: target, ...options }, answer => {
      let text = '';
      answer.on('data', part => {
        text += part;
      });
      answer.on('end', () => resolve(Object.assign(answer, { text })));
    });
    request.on('error', reject);
    request.end(body);
  });

const standin = { fetch: async (request: Request) => new Response(`stand-in ${request.url}`) };
const pages: RequestListener = (_, response) => response.end('page');
const portal = (options: Partial<Parameters<typeof createWebServer>[0]>) =>
  listen(createWebServer({ pages, standin, ...options }));
const backEnd = (answer: RequestListener) => listen(http.createServer(answer));

test('what a browser sends again by itself reaches the back end once', async () => {
  let heard = 0;
  const kdvapi = await backEnd((_, response) => {
    heard++;
    response.destroy();
  });
  const address = await portal({ addresses: { kdvapi } });
  const order = { method: 'POST', headers: { requestid: '1' } };
  for (const _ of [1, 2]) expect((await ask(address, '/kdvapi/order', order)).statusCode).toBe(502);
  expect(heard).toBe(1);
});

test('a back end gets path, headers and body as they were sent, behind its own address', async () => {
  const seen: unknown[][] = [];
  const kdvapi = await backEnd(async (request, response) => {
    let body = '';
    for await (const part of request) body += part;
    const { host, te, cookie } = request.headers;
    seen.push([request.method, request.url, host, te, request.headers['x-once'], cookie, body]);
    response.writeHead(203, { 'x-two': ['a', 'b'], 'content-encoding': 'odd' });
    response.end('{"code":0}');
  });
  const address = await portal({ addresses: { kdvapi: `${kdvapi}/front` } });
  const { host } = new URL(kdvapi);

  const headers = { te: 'trailers', connection: 'close, x-once', 'x-once': '1', cookie: 'c=3' };
  const odd = '//comm/method=uploadFile.nd?a=%E4%B8%AD&b=1|2&c=//';
  const answer = await ask(address, `/kdvapi${odd}`, { method: 'POST', headers }, 'x=1&y=中');
  expect(answer.statusCode).toBe(203);
  expect(answer.headers).toMatchObject({ 'x-two': 'a, b', 'content-encoding': 'odd' });
  expect(answer.text).toBe('{"code":0}');
  await ask(address, '/kdvapi?only=query');
  expect(seen).toEqual([
    ['POST', `/front${odd}`, host, undefined, undefined, 'c=3', 'x=1&y=中'],
    ['GET', '/front?only=query', host, undefined, undefined, undefined, ''],
  ]);
});

/** A request as raw text, which also asks to close the connection. */
const raw = (start: string, ...headers: string[]) =>
  [`${start} HTTP/1.1`, 'Host: portal', 'Connection: close', ...headers, '', ''].join('\r\n');
const kept = (request: string) => request.replace('Connection: close', 'X: 1');

const second = kept(raw('GET /hidden'));
const sized = `${second.length}`;
const [length, chunked] = [`Content-Length: ${sized}`, 'Transfer-Encoding: chunked'];
const chunks = `${second.length.toString(16)}\r\n${second}\r\n0\r\n\r\n`;
const blanks = `Connection: x${' '.repeat(15_500)}x`;
const longPath = `/${'a'.repeat(15_500)}/`;
const long = kept(raw('GET /kdvapi/seen', `requestid: ${'1'.repeat(15_000)}`));

test.each([
  // A second request can't be hidden in the body of the first.
  ['200', ['GET /seen'], raw('GET /kdvapi/seen', 'Connection: content-length', length) + second],
  ['200', ['POST /seen'], raw('POST /kdvapi/seen', 'Connection: content-length', length) + second],
  [
    '200',
    ['DELETE /seen'],
    raw('DELETE /kdvapi/seen', 'Connection: content-length', length) + second,
  ],
  [
    '200',
    ['DELETE /seen'],
    raw('DELETE /kdvapi/seen', 'Connection: transfer-encoding', chunked) + chunks,
  ],
  ['200', ['GET /seen'], raw('GET /kdvapi/seen', length) + second],
  // No path leads out of a back end's address, or to the stand-in's controls beside a real one.
  ...['..', 'a/%2e%2E/admin', '..;/admin', '..;a=b/admin', '..%2fadmin', '..\\admin'].map(
    path => ['400', [], raw(`GET /kdvapi/${path}`)] as const,
  ),
  ['400', [], raw('GET /mapapi/../standin/calls')],
  // The session isn't sent along when a back end redirects to another site.
  ['502', ['GET /elsewhere'], raw('GET /kdvapi/elsewhere', 'ssologintoken: 1')],
  // These must not keep the server busy, or fill its memory.
  [
    '200',
    Array(21).fill('GET /seen'),
    kept(raw('GET /kdvapi/seen', blanks)).repeat(20) + raw('GET /kdvapi/seen'),
  ],
  [
    '200',
    [...Array(20).fill(`GET ${longPath}`), 'GET /seen'],
    kept(raw(`GET /kdvapi${longPath}`)).repeat(20) + raw('GET /kdvapi/seen'),
  ],
  ['200', ['GET /seen', 'GET /seen', 'GET /seen'], long + long + raw('GET /kdvapi/seen')],
] as const)(
  'attack %# gets %s, and the back end hears no more than it may',
  async (status, heard, text) => {
    const seen: string[] = [];
    const kdvapi = await backEnd(({ method, url }, response) => {
      seen.push(`${method} ${url}`);
      response.setHeader('set-cookie', 'a=1');
      if (url === '/elsewhere') response.writeHead(302, { location: 'https://elsewhere.test' });
      response.end();
    });
    const address = await portal({ addresses: { kdvapi } });
    const before = process.cpuUsage();
    expect(await send(address, text)).toMatch(`HTTP/1.1 ${status}`);
    expect(process.cpuUsage(before).user / 1000).toBeLessThan(700);
    // A second request hidden behind the first would have been read by now.
    await ask(address, '/kdvapi/next');
    expect(seen).toEqual([...heard, 'GET /next']);
  },
);

test('a page of a back end is none of the portal, and a PDF is shown as ever', async () => {
  const types: Record<string, string> = {
    '/page': 'text/html',
    '/both': 'application/pdf, text/html',
    '/pdf': 'application/pdf',
  };
  const kdvapi = await backEnd(({ url = '' }, response) => {
    const policy = 'sandbox allow-same-origin';
    response.writeHead(200, { 'content-type': types[url], 'content-security-policy': policy });
    response.end();
  });
  const address = await portal({ addresses: { kdvapi } });
  const policies = async (path: string) =>
    `${(await ask(address, path)).headers['content-security-policy']}`.split(', ');
  for (const path of ['/kdvapi/page', '/kdvapi/both', '/dmsapi/page'])
    expect((await policies(path)).at(-1)).toMatch(/^sandbox (?!.*same-origin)/);
  expect(await policies('/kdvapi/pdf')).toHaveLength(1);
});

test.each([
  'HTTP/1.1 099 Low\r\nContent-Length: 0\r\n\r\n',
  'HTTP/1.1 101 Switching Protocols\r\nConnection: upgrade\r\nUpgrade: x\r\n\r\n',
  'HTTP/1.1 200 OK\r\nX: \x01\r\n\r\n',
  'no HTTP at all\r\n\r\n',
])('an answer like %j is a failure of that back end alone', async answer => {
  const odd = await listen(net.createServer(line => line.once('data', () => line.end(answer))));
  const address = await portal({ addresses: { kdvapi: odd } });
  expect((await ask(address, '/kdvapi/order;jsessionid=1?token=2')).statusCode).toBe(502);
  expect(log).toEqual([expect.stringMatching(/^\/kdvapi\/order: [\w ]+$/)]);
});

test('a reason that no answer may have is left out', async () => {
  const answer = 'HTTP/1.1 200 O\x01K\r\nContent-Length: 2\r\n\r\nok';
  const odd = await listen(net.createServer(line => line.once('data', () => line.end(answer))));
  expect((await ask(await portal({ addresses: { kdvapi: odd } }), '/kdvapi/x')).text).toBe('ok');
});

test('an answer that breaks off never looks like a whole one', async () => {
  const kdvapi = await backEnd((_, response) => {
    response.write('{"list":[');
    setTimeout(() => response.destroy(), 50);
  });
  // Front servers ask like this: for them the answer ends when the connection closes.
  const address = await portal({ addresses: { kdvapi } });
  const told = await send(address, 'GET /kdvapi/cart HTTP/1.0\r\n\r\n');
  expect(told).toMatch(/\{"list":\[.*ECONNRESET$/);
  expect(log).toEqual(['/kdvapi/cart: ECONNRESET']);
});

test('a cookie goes back to the back end that set it, and to no other', async () => {
  const shophost = await backEnd((_, response) => {
    response.setHeader('set-cookie', [
      'msid=1; Domain=mall.example.com; Path=/; HttpOnly',
      'a=1; path=/shop/cart/; Secure',
      'b=path=/x',
      'c=3; Path=/shopping',
    ]);
    response.end();
  });
  const address = await portal({ addresses: { shophost: `${shophost}/shop/` } });
  const { headers } = await ask(address, '/shophost/user/login?from=/a/b');
  expect(headers['set-cookie']).toEqual([
    'msid=1; HttpOnly; Path=/shophost',
    'a=1; Secure; Path=/shophost/cart',
    'b=path=/x; Path=/shophost/user',
    'c=3; Path=/shophost',
  ]);
});

test.each([
  ['/shop/cart?id=1#top', '/shophost/cart?id=1#top'],
  ['login', '/shophost/user/login'],
  ['/shopping', '/shopping'],
  ['https://elsewhere.test/', 'https://elsewhere.test/'],
])('a back end that leads to %s leads a browser to %s', async (location, place) => {
  const own = await backEnd((_, response) => response.writeHead(302, { location }).end());
  // An IPv6 address in brackets works, too.
  const shophost = `${own.replace('127.0.0.1', '[::ffff:127.0.0.1]')}/shop`;
  const address = await portal({ addresses: { shophost } });
  expect((await ask(address, '/shophost/user/')).headers.location).toBe(place);
});

test('an answer flows on while the back end is still writing it', async () => {
  let finish = () => {};
  const dmsapi = await backEnd((_, response) => {
    response.write('first');
    finish = () => response.end();
  });
  const address = await portal({ addresses: { dmsapi } });
  const answer = await fetch(`${address}/dmsapi/report`);
  const first = await answer.body?.getReader().read();
  expect(new TextDecoder().decode(first?.value)).toBe('first');
  finish();
});

test('a back end that is down or silent is told from one that answers', async () => {
  const silent = await backEnd(() => {});
  const broken = await backEnd((_, response) => response.writeHead(500).end());
  const addresses = { kdvapi: 'http://127.0.0.1:1', rqkhost: silent, dmsapi: broken };
  const address = await portal({ addresses, timeout: 50 });
  expect((await ask(address, '/kdvapi/x')).statusCode).toBe(502);
  expect((await ask(address, '/rqkhost/x')).statusCode).toBe(504);
  expect((await ask(address, '/dmsapi/x')).statusCode).toBe(500);
  expect((await ask(address, '/pwxhost/x')).text).toContain('stand-in');
  expect((await ask(address, '/kdvapiary')).text).toBe('page');
  expect(log).toEqual(['/kdvapi/x: ECONNREFUSED', '/rqkhost/x: ETIMEDOUT', '/dmsapi/x: 500']);
});

test('beside a real main back end the stand-in takes its users, and invents no places', async () => {
  const other = createStandin();
  const addresses = { kdvapi: `${await portal({ standin: other })}/kdvapi` };
  const standin = createStandin({ guests: true });
  const address = await portal({ addresses, standin });
  const { ssoLoginToken } = other.signIn('demo');
  const headers = { account: 'demo', ssologintoken: ssoLoginToken };
  const toDos = '/dmsapi/wechatEntrance/entrance.do?method=getSuperscriptModuleCount';
  expect((await ask(address, toDos, { headers })).statusCode).toBe(200);
  expect((await ask(address, toDos)).statusCode).toBe(203);

  expect((await ask(address, '/standin/world/accounts')).text).toBe('page');
  expect((await ask(address, '/mapapi/v3/geocode/regeo', { method: 'POST' })).text).toContain(
    'MAPHOST',
  );
  // Calls of strangers must not pile up in the memory.
  expect(standin.calls).toEqual([]);
});

test('a setting that cannot be right is refused by its name', () => {
  const KDVHOST = 'https://portal.example.com/front';
  expect(settingsIn({ KDVHOST, DMSHOST: '' }).addresses).toEqual({ kdvapi: KDVHOST });
  for (const [name, value] of [
    ['DMSHOST', 'gateway.example.com/dms'],
    ['DMSHOST', 'localhost:8080'],
    ['DMSHOST', 'https://'],
    ['PORT', 'abc'],
    ['EXPO_PUBLIC_ENV', 'prod'],
    ['EXPO_PUBLIC_PASSWORD_KEY', 'short'],
  ] as const)
    expect(() => settingsIn({ KDVHOST, [name]: value })).toThrow(name);
});

test('a release never shows what the stand-in invents', () => {
  const names = ['KDVHOST', 'RQKHOST', 'PWXHOST', 'COSHOST', 'SHOPHOST', 'DMS_HOST'];
  const set = Object.fromEntries(names.map(name => [name, 'https://portal.example.com']));
  const release = { ...set, EXPO_PUBLIC_ENV: 'production' };
  expect(() => settingsIn(release)).toThrow(/: DMSHOST, MAPHOST, EXPO_PUBLIC_PASSWORD_KEY$/);
  const hosts = { DMSHOST: 'http://x', MAPHOST: 'http://x' };
  const rest = { ...hosts, EXPO_PUBLIC_PASSWORD_KEY: '0123456789abcdef' };
  expect(settingsIn({ ...release, ...rest }).missing).toEqual([]);
  expect(settingsIn({ ...set, EXPO_PUBLIC_ENV: 'test' }).missing).toContain('DMSHOST');
});

test('a connection that the stand-in breaks ends without an answer', async () => {
  const address = await portal({ standin: { fetch: () => Promise.reject(new Error('lost')) } });
  await expect(ask(address, '/kdvapi/x')).rejects.toThrow('socket hang up');
});

test('any path is a page of the app, a missing script is not, and named files are kept', async () => {
  const folder = mkdtempSync(path.join(tmpdir(), 'build-'));
  const script = `_expo/index-${'0a'.repeat(16)}.js`;
  mkdirSync(path.join(folder, '_expo'));
  writeFileSync(path.join(folder, 'index.html'), 'the app');
  writeFileSync(path.join(folder, script), 'plain');
  writeFileSync(path.join(folder, `${script}.gz`), 'small');
  const older = mkdtempSync(path.join(tmpdir(), 'build-'));
  const page = `GoodsDetail-${'1b'.repeat(16)}.js`;
  for (const file of [page, 'index.html', 'older.html'])
    writeFileSync(path.join(older, file), 'older');
  const address = await portal({ pages: builtPages(folder, [older]) });
  // Deleting old builds doesn't disturb users who still have them open.
  for (const build of [folder, older]) rmSync(build, { recursive: true });

  expect((await ask(address, `/${page}`)).text).toBe('older');
  for (const path of ['/', '/GoodsDetail?productId=1', '/a.b/c', '/older.html']) {
    const answer = await ask(address, path);
    expect([answer.text, answer.headers['cache-control']]).toEqual(['the app', 'no-cache']);
    expect(answer.headers['content-security-policy']).toBe("frame-ancestors 'self'");
  }
  // Front servers ask like this whether the server is alive.
  expect(await send(address, 'OPTIONS / HTTP/1.0\r\n\r\n')).toMatch('HTTP/1.1 204');
  expect((await ask(address, '/_expo/older.js')).statusCode).toBe(404);
  const answer = await ask(address, `/${script}`, { headers: { 'accept-encoding': 'gzip' } });
  expect(answer.text).toBe('small');
  expect(answer.headers['cache-control']).toContain('immutable');
});
