import dns from 'node:dns';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import http, { type IncomingMessage, type RequestListener, Server } from 'node:http';
import net, { type AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { settingsIn } from './settings';
import { createStandin } from './standin';
import { builtPages, createWebServer } from './web';

const openServers: net.Server[] = [];
const listen = async (server: net.Server) => {
  openServers.push(server);
  await new Promise<void>(done => server.listen(0, '127.0.0.1', done));
  return `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
};
afterEach(() => {
  for (const server of openServers.splice(0)) {
    if (server instanceof Server) server.closeAllConnections();
    server.close();
  }
});

const log: string[] = [];
beforeEach(() => {
  log.length = 0;
  jest.spyOn(console, 'error').mockImplementation(text => log.push(text));
});

/** Sends exactly this text, and returns everything that is received until the connection closes. */
const send = (address: string, text: string) =>
  new Promise<string>(resolve => {
    let received = '';
    const socket = net.connect(Number(new URL(address).port), '127.0.0.1', () =>
      socket.write(text),
    );
    socket.on('data', part => {
      received += part;
    });
    socket.on('error', ({ message }) => {
      received += message;
    });
    socket.on('close', () => resolve(received));
  });

/** Sends the path unchanged; `fetch` would normalise it. */
const request = (
  address: string,
  target: string,
  options: http.RequestOptions = {},
  body?: string,
) =>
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

test('back ends: get a request only once when a browser repeats it', async () => {
  let requestCount = 0;
  const kdvapi = await backEnd((_, response) => {
    requestCount++;
    response.destroy();
  });
  const address = await portal({ addresses: { kdvapi } });
  const order = { method: 'POST', headers: { requestid: '1' } };
  for (const _ of [1, 2])
    expect((await request(address, '/kdvapi/order', order)).statusCode).toBe(502);
  expect(requestCount).toBe(1);
});

test('forward: passes on path, headers and body unchanged', async () => {
  const requests: unknown[][] = [];
  const kdvapi = await backEnd(async (request, response) => {
    let body = '';
    for await (const part of request) body += part;
    const { host, te, cookie } = request.headers;
    requests.push([request.method, request.url, host, te, request.headers['x-once'], cookie, body]);
    response.writeHead(203, { 'x-two': ['a', 'b'], 'content-encoding': 'odd' });
    response.end('{"code":0}');
  });
  const address = await portal({ addresses: { kdvapi: `${kdvapi}/front` } });
  const { host } = new URL(kdvapi);

  const headers = { te: 'trailers', connection: 'close, x-once', 'x-once': '1', cookie: 'c=3' };
  const odd = '//comm/method=uploadFile.nd?a=%E4%B8%AD&b=1|2&c=//';
  const answer = await request(address, `/kdvapi${odd}`, { method: 'POST', headers }, 'x=1&y=中');
  expect(answer.statusCode).toBe(203);
  expect(answer.headers).toMatchObject({ 'x-two': 'a, b', 'content-encoding': 'odd' });
  expect(answer.text).toBe('{"code":0}');
  await request(address, '/kdvapi?only=query');
  expect(requests).toEqual([
    ['POST', `/front${odd}`, host, undefined, undefined, 'c=3', 'x=1&y=中'],
    ['GET', '/front?only=query', host, undefined, undefined, undefined, ''],
  ]);
});

/** A request as raw text, which also asks to close the connection. */
const rawRequest = (start: string, ...headers: string[]) =>
  [`${start} HTTP/1.1`, 'Host: portal', 'Connection: close', ...headers, '', ''].join('\r\n');
const keptOpen = (request: string) => request.replace('Connection: close', 'X: 1');

const hiddenRequest = keptOpen(rawRequest('GET /hidden'));
const hiddenLength = `${hiddenRequest.length}`;
const [length, chunked] = [`Content-Length: ${hiddenLength}`, 'Transfer-Encoding: chunked'];
const chunks = `${hiddenRequest.length.toString(16)}\r\n${hiddenRequest}\r\n0\r\n\r\n`;
const manySpaces = `Connection: x${' '.repeat(15_500)}x`;
const longPath = `/${'a'.repeat(15_500)}/`;
const longId = keptOpen(rawRequest('GET /kdvapi/seen', `requestid: ${'1'.repeat(15_000)}`));

test.each([
  // A second request can't be hidden in the body of the first.
  [
    '200',
    ['GET /seen'],
    rawRequest('GET /kdvapi/seen', 'Connection: content-length', length) + hiddenRequest,
  ],
  [
    '200',
    ['POST /seen'],
    rawRequest('POST /kdvapi/seen', 'Connection: content-length', length) + hiddenRequest,
  ],
  [
    '200',
    ['DELETE /seen'],
    rawRequest('DELETE /kdvapi/seen', 'Connection: content-length', length) + hiddenRequest,
  ],
  [
    '200',
    ['DELETE /seen'],
    rawRequest('DELETE /kdvapi/seen', 'Connection: transfer-encoding', chunked) + chunks,
  ],
  ['200', ['GET /seen'], rawRequest('GET /kdvapi/seen', length) + hiddenRequest],
  [
    '431',
    [],
    rawRequest('DELETE /kdvapi/seen', ...Array(1000).fill('X: 1'), length) + hiddenRequest,
  ],
  // Paths can't leave a back end's address, or reach the stand-in's controls beside a real back end.
  ...['..', 'a/%2e%2E/admin', '..;/admin', '..;a=b/admin', '..%2fadmin', '..\\admin'].map(
    path => ['400', [], rawRequest(`GET /kdvapi/${path}`)] as const,
  ),
  ['400', [], rawRequest('GET /mapapi/../standin/calls')],
  // A redirect to another site doesn't get the session.
  ['502', ['GET /elsewhere'], rawRequest('GET /kdvapi/elsewhere', 'ssologintoken: 1')],
  // These requests must not keep the server busy or fill its memory.
  [
    '200',
    Array(21).fill('GET /seen'),
    keptOpen(rawRequest('GET /kdvapi/seen', manySpaces)).repeat(20) +
      rawRequest('GET /kdvapi/seen'),
  ],
  [
    '200',
    [...Array(20).fill(`GET ${longPath}`), 'GET /seen'],
    keptOpen(rawRequest(`GET /kdvapi${longPath}`)).repeat(20) + rawRequest('GET /kdvapi/seen'),
  ],
  [
    '200',
    ['GET /seen', 'GET /seen', 'GET /seen'],
    longId + longId + rawRequest('GET /kdvapi/seen'),
  ],
] as const)(
  'back ends: attack %# is answered with %s, and only the expected requests are forwarded',
  async (status, expectedRequests, text) => {
    const requests: string[] = [];
    const kdvapi = await backEnd(({ method, url }, response) => {
      requests.push(`${method} ${url}`);
      response.setHeader('set-cookie', 'a=1');
      if (url === '/elsewhere') response.writeHead(302, { location: 'https://elsewhere.test' });
      response.end();
    });
    const address = await portal({ addresses: { kdvapi } });
    const before = process.cpuUsage();
    expect(await send(address, text)).toMatch(`HTTP/1.1 ${status}`);
    expect(process.cpuUsage(before).user / 1000).toBeLessThan(700);
    // A second request hidden behind the first would have been read by now.
    await request(address, '/kdvapi/next');
    expect(requests).toEqual([...expectedRequests, 'GET /next']);
  },
);

test('back ends: pages are sandboxed, PDFs are not', async () => {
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
    `${(await request(address, path)).headers['content-security-policy']}`.split(', ');
  for (const path of ['/kdvapi/page', '/kdvapi/both', '/dmsapi/page'])
    expect((await policies(path)).at(-1)).toMatch(/^sandbox (?!.*same-origin)/);
  expect(await policies('/kdvapi/pdf')).toHaveLength(1);
});

test.each([
  'HTTP/1.1 099 Low\r\nContent-Length: 0\r\n\r\n',
  'HTTP/1.1 101 Switching Protocols\r\nConnection: upgrade\r\nUpgrade: x\r\n\r\n',
  'HTTP/1.1 200 OK\r\nX: \x01\r\n\r\n',
  'no HTTP at all\r\n\r\n',
])('forward: answers 502 when a back end sends %j', async answer => {
  const odd = await listen(net.createServer(line => line.once('data', () => line.end(answer))));
  const address = await portal({ addresses: { kdvapi: odd } });
  expect((await request(address, '/kdvapi/order;jsessionid=1?token=2')).statusCode).toBe(502);
  expect(log).toEqual([expect.stringMatching(/^\/kdvapi\/order: [\w ]+$/)]);
});

test('forward: omits an invalid status text', async () => {
  const answer = 'HTTP/1.1 200 O\x01K\r\nContent-Length: 2\r\n\r\nok';
  const odd = await listen(net.createServer(line => line.once('data', () => line.end(answer))));
  expect((await request(await portal({ addresses: { kdvapi: odd } }), '/kdvapi/x')).text).toBe(
    'ok',
  );
});

test('forward: breaks the connection when an answer is incomplete', async () => {
  const kdvapi = await backEnd((_, response) => {
    response.write('{"list":[');
    setTimeout(() => response.destroy(), 50);
  });
  // Front servers use HTTP/1.0, where an answer ends when the connection is closed.
  const address = await portal({ addresses: { kdvapi } });
  const answer = await send(address, 'GET /kdvapi/cart HTTP/1.0\r\n\r\n');
  expect(answer).toMatch(/\{"list":\[.*ECONNRESET$/);
  expect(log).toEqual(['/kdvapi/cart: ECONNRESET']);
});

test('forward: limits cookies to the back end that sets them', async () => {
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
  const { headers } = await request(address, '/shophost/user/login?from=/a/b');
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
])('forward: changes a redirect to %s into %s', async (location, expected) => {
  const mall = await backEnd((_, response) => response.writeHead(302, { location }).end());
  // An IPv6 address in brackets works, too.
  const shophost = `${mall.replace('127.0.0.1', '[::ffff:127.0.0.1]')}/shop`;
  const address = await portal({ addresses: { shophost } });
  expect((await request(address, '/shophost/user/')).headers.location).toBe(expected);
});

test('forward: streams an answer while the back end is still sending it', async () => {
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

test('forward: answers 502 for a back end that is down, and 504 for a silent one', async () => {
  const silent = await backEnd(() => {});
  const broken = await backEnd((_, response) => response.writeHead(500).end());
  const addresses = { kdvapi: 'http://127.0.0.1:1', rqkhost: silent, dmsapi: broken };
  const address = await portal({ addresses, timeout: 50 });
  expect((await request(address, '/kdvapi/x')).statusCode).toBe(502);
  expect((await request(address, '/rqkhost/x')).statusCode).toBe(504);
  expect((await request(address, '/dmsapi/x')).statusCode).toBe(500);
  expect((await request(address, '/pwxhost/x')).text).toContain('stand-in');
  expect((await request(address, '/kdvapiary')).text).toBe('page');
  expect(log).toEqual(['/kdvapi/x: ECONNREFUSED', '/rqkhost/x: ETIMEDOUT', '/dmsapi/x: 500']);
});

test.each([
  ['fails', 502, 'http://127.0.0.1:1'],
  ['is refused early', 413, ''],
])(
  'forward: answers the next request on the same connection after an upload that %s',
  async (_, status, down) => {
    const shophost =
      down || (await backEnd((_, response) => response.writeHead(413).end('too large')));
    const kdvapi = await backEnd((_, response) => response.end('ordered'));
    const address = await portal({ addresses: { kdvapi, shophost } });
    const film = 'x'.repeat(5_000_000);
    const upload = keptOpen(rawRequest('POST /shophost/film', `Content-Length: ${film.length}`));
    const answers = await send(address, upload + film + rawRequest('GET /kdvapi/order'));
    expect(answers).toMatch(new RegExp(`^HTTP/1.1 ${status} .*HTTP/1.1 200 .*ordered`, 's'));
  },
  10_000,
);

test('forward: looks up a name once for all waiting requests, and again after a failure', async () => {
  const kdvapi = await backEnd((_, response) => response.end('found'));
  const address = await portal({
    addresses: { kdvapi: kdvapi.replace('127.0.0.1', 'portal.test') },
  });
  const answers: ((error: Error | null, addresses?: dns.LookupAddress[]) => void)[] = [];
  const lookup = jest
    .spyOn(dns, 'lookup')
    .mockImplementation(((...args: unknown[]) =>
      answers.push(args.at(-1) as (typeof answers)[0])) as never);
  const lookups = async (count: number) => {
    while (answers.length < count) await new Promise(done => setTimeout(done, 5));
  };

  const failing = ['/kdvapi/a', '/kdvapi/b', '/kdvapi/c'].map(path => request(address, path));
  await lookups(1);
  await new Promise(done => setTimeout(done, 100));
  answers[0]?.(new Error('ENOTFOUND'));
  for (const { statusCode } of await Promise.all(failing)) expect(statusCode).toBe(502);
  expect(lookup).toHaveBeenCalledTimes(1);

  const found = request(address, '/kdvapi/d');
  await lookups(2);
  answers[1]?.(null, [{ address: '127.0.0.1', family: 4 }]);
  expect((await found).text).toBe('found');
  lookup.mockRestore();
});

test('forward: uses connections again, but none that the back end may be about to close', async () => {
  const kdvapi = await backEnd(({ socket }, response) => response.end(`${socket.remotePort}`));
  const address = await portal({ addresses: { kdvapi } });
  const connection = async () => (await request(address, '/kdvapi/x')).text;
  const first = await connection();
  expect(await connection()).toBe(first);
  await new Promise(done => setTimeout(done, 1500));
  expect(await connection()).not.toBe(first);
});

test('forward: begins a request when the one before it on the same connection is answered', async () => {
  const events: string[] = [];
  const kdvapi = await backEnd(({ url = '' }, response) => {
    events.push(`begins ${url}`);
    setTimeout(() => {
      events.push(`ends ${url}`);
      response.end();
    }, 50);
  });
  const address = await portal({ addresses: { kdvapi } });
  await send(address, keptOpen(rawRequest('GET /kdvapi/1')) + rawRequest('GET /kdvapi/2'));
  expect(events).toEqual(['begins /1', 'ends /1', 'begins /2', 'ends /2']);
});

test('createWebServer: takes a thousand requests on one connection', async () => {
  const page = rawRequest('GET /page');
  const answers = await send(await portal({}), keptOpen(page).repeat(1000) + page);
  expect(answers.match(/HTTP.1.1 ... /g)?.slice(-2)).toEqual(['HTTP/1.1 200 ', 'HTTP/1.1 503 ']);
  const kdvapi = await backEnd(() => {});
  const oldVersion = 'GET /kdvapi/slow HTTP/1.0\r\nConnection: keep-alive\r\n\r\n';
  expect(await send(await portal({ addresses: { kdvapi } }), oldVersion.repeat(2))).toBe('');
});

test('forward: logs refusals by their status, without what may be secret', async () => {
  const statuses: Record<string, number> = {
    '/accepted': 200,
    '/missing;id=secret?token=secret': 404,
    '/entrance.do?account=a&method=submitStock': 400,
    [`/${'long'.repeat(1000)}`]: 500,
  };
  const kdvapi = await backEnd(({ url = '' }, response) =>
    response.writeHead(statuses[url] ?? 200).end('secret'),
  );
  const address = await portal({ addresses: { kdvapi } });
  for (const path in statuses) await request(address, `/kdvapi${path}`, { method: 'POST' });
  expect(log).toEqual([
    '/kdvapi/missing: 404',
    '/kdvapi/entrance.do submitStock: 400',
    expect.stringMatching(/^.{200}: 500$/),
  ]);
});

test('back ends: only the map gets neither cookies nor the address of the page', async () => {
  const echo = await backEnd(({ headers }, response) => response.end(JSON.stringify(headers)));
  const address = await portal({ addresses: { kdvapi: echo, mapapi: echo } });
  const headers = { cookie: 'session=1', referer: 'https://portal.example.com/OrderDetail?id=1' };
  const received = async (path: string) =>
    JSON.parse((await request(address, path, { headers })).text);
  expect(await received('/kdvapi/x')).toMatchObject(headers);
  expect(Object.keys(await received('/mapapi/tile'))).toEqual(['host', 'connection']);
});

test('stand-in: accepts the users of a real main back end, and invents no addresses for them', async () => {
  const realBackEnd = createStandin();
  const addresses = { kdvapi: `${await portal({ standin: realBackEnd })}/kdvapi` };
  const standin = createStandin({ guests: true });
  const address = await portal({ addresses, standin });
  const { ssoLoginToken } = realBackEnd.signIn('demo');
  const headers = { account: 'demo', ssologintoken: ssoLoginToken };
  const toDos = '/dmsapi/wechatEntrance/entrance.do?method=getSuperscriptModuleCount';
  expect((await request(address, toDos, { headers })).statusCode).toBe(200);
  expect((await request(address, toDos)).statusCode).toBe(203);

  expect((await request(address, '/standin/world/accounts')).text).toBe('page');
  expect((await request(address, '/mapapi/v3/geocode/regeo', { method: 'POST' })).text).toContain(
    'MAPHOST',
  );
  // Requests without a session must not fill the memory.
  expect(standin.calls).toEqual([]);
});

test('settingsIn: throws an error that names the wrong setting', () => {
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

test('settingsIn: throws when a release lacks the address of a back end', () => {
  const names = ['KDVHOST', 'RQKHOST', 'PWXHOST', 'COSHOST', 'SHOPHOST', 'DMS_HOST'];
  const addresses = Object.fromEntries(names.map(name => [name, 'https://portal.example.com']));
  const release = { ...addresses, EXPO_PUBLIC_ENV: 'production' };
  expect(() => settingsIn(release)).toThrow(
    /: DMSHOST, MAPHOST, EXPO_PUBLIC_PASSWORD_KEY, EXPO_PUBLIC_PORTAL_SITE$/,
  );
  const hosts = { DMSHOST: 'http://x', MAPHOST: 'http://x' };
  const site = { EXPO_PUBLIC_PORTAL_SITE: 'https://portal.example.com/site' };
  const rest = { ...hosts, ...site, EXPO_PUBLIC_PASSWORD_KEY: '0123456789abcdef' };
  expect(settingsIn({ ...release, ...rest }).missing).toEqual([]);
  expect(settingsIn({ ...addresses, EXPO_PUBLIC_ENV: 'test' }).missing).toContain('DMSHOST');
});

test('stand-in: can break a connection', async () => {
  const address = await portal({ standin: { fetch: () => Promise.reject(new Error('lost')) } });
  await expect(request(address, '/kdvapi/x')).rejects.toThrow('socket hang up');
});

test('builtPages: answers unknown paths with the app, missing scripts with 404, and caches hashed files', async () => {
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
  // Users can still load code of old builds after these were deleted.
  for (const build of [folder, older]) rmSync(build, { recursive: true });

  expect((await request(address, `/${page}`)).text).toBe('older');
  for (const path of ['/', '/GoodsDetail?productId=1', '/a.b/c?name=%c4%e3', '/older.html']) {
    const answer = await request(address, path);
    expect([answer.text, answer.headers['cache-control']]).toEqual(['the app', 'no-cache']);
    expect(answer.headers['content-security-policy']).toBe("frame-ancestors 'self'");
  }
  // Paths that can't be decoded would take long.
  for (const path of ['/%ff/', '/%e4/?a', '/_expo/%c0%ae/', 'http://portal/%'])
    expect((await request(address, path)).statusCode).toBe(400);
  // A health check of front servers.
  expect(await send(address, 'OPTIONS / HTTP/1.0\r\n\r\n')).toMatch('HTTP/1.1 204');
  expect((await request(address, '/_expo/older.js')).statusCode).toBe(404);
  const answer = await request(address, `/${script}`, { headers: { 'accept-encoding': 'gzip' } });
  expect(answer.text).toBe('small');
  expect(answer.headers['cache-control']).toContain('immutable');
});
