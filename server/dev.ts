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

/** Starts Metro, which serves the app from its sources: changes appear at once, without a build. */
async function startMetro() {
  const port = await freePort();
  const metro = spawn('node', ['node_modules/expo/bin/cli', 'start', '--port', `${port}`], {
    // In CI mode Expo wouldn't watch for changes.
    env: { ...(await expoEnv()), CI: 'false', EXPO_PUBLIC_DEV_PAGES: '1' },
    stdio: ['ignore', 'inherit', 'inherit'],
  });
  metro.on('exit', code => process.exit(code ?? 1));
  process.on('exit', () => metro.kill());
  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => process.exit());

  const address = `http://localhost:${port}`;
  let lastRequest = Date.now();
  const pages: RequestListener = (request, response) => {
    lastRequest = Date.now();
    forward(request, response, { address, rest: request.url ?? '/', timeout: 600_000 });
  };
  const idleTime = Number(process.env.IDLE_MINUTES) * 60_000;
  if (idleTime) setInterval(() => Date.now() - lastRequest > idleTime && process.exit(), 60_000);

  /** Hot reload uses a web socket, whose bytes are passed on unchanged. */
  const upgrade = (request: IncomingMessage, socket: Duplex, head: Buffer) => {
    const { method, url, rawHeaders } = request;
    const lines = rawHeaders.map((text, index) => text + (index % 2 ? '\r\n' : ': '));
    const metroSocket = connect(port, 'localhost', () => {
      metroSocket.write(`${method} ${url} HTTP/1.1\r\n${lines.join('')}\r\n`);
      metroSocket.write(head);
      socket.pipe(metroSocket).pipe(socket);
    });
    metroSocket.on('error', () => socket.destroy());
    socket.on('error', () => metroSocket.destroy());
  };
  return { pages, upgrade };
}

const settings = readSettings({ allowsStandin: true });
startMetro().then(({ pages, upgrade }) => serve(pages, settings).on('upgrade', upgrade));
