import { spawn } from 'node:child_process';
import { createServer, type IncomingMessage, type RequestListener } from 'node:http';
import { type AddressInfo, connect } from 'node:net';
import type { Duplex } from 'node:stream';
import { expoEnv } from '../scripts/lib/project.mjs';
import { forward } from './proxy';
import { serve } from './serve';
import { readSettings } from './settings';

const freePort = () =>
  new Promise<number>(resolve => {
    const probe = createServer().listen(0, () => {
      const { port } = probe.address() as AddressInfo;
      probe.close(() => resolve(port));
    });
  });

/** The app from its sources: a change shows at once, without a build. */
async function writtenPages() {
  const port = await freePort();
  const metro = spawn('node', ['node_modules/expo/bin/cli', 'start', '--port', `${port}`], {
    // In CI mode the toolkit would not watch for changes.
    env: { ...(await expoEnv()), CI: 'false', EXPO_PUBLIC_DEV_PAGES: '1' },
    stdio: ['ignore', 'inherit', 'inherit'],
  });
  metro.on('exit', code => process.exit(code ?? 1));
  process.on('exit', () => metro.kill());
  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => process.exit());

  const address = `http://localhost:${port}`;
  let asked = Date.now();
  const pages: RequestListener = (request, response) => {
    asked = Date.now();
    forward(request, response, { address, rest: request.url ?? '/', timeout: 600_000 });
  };
  const idle = Number(process.env.IDLE_MINUTES) * 60_000;
  if (idle) setInterval(() => Date.now() - asked > idle && process.exit(), 60_000);

  /** Hot reload uses a web socket, which is passed on byte by byte. */
  const upgrade = (request: IncomingMessage, socket: Duplex, head: Buffer) => {
    const { method, url, rawHeaders } = request;
    const lines = rawHeaders.map((text, at) => text + (at % 2 ? '\r\n' : ': '));
    const behind = connect(port, 'localhost', () => {
      behind.write(`${method} ${url} HTTP/1.1\r\n${lines.join('')}\r\n`);
      behind.write(head);
      socket.pipe(behind).pipe(socket);
    });
    behind.on('error', () => socket.destroy());
    socket.on('error', () => behind.destroy());
  };
  return { pages, upgrade };
}

const settings = readSettings({ mixed: true });
writtenPages().then(({ pages, upgrade }) => serve(pages, settings).on('upgrade', upgrade));
