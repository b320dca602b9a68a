import { spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { mkdirSync, openSync } from 'node:fs';

/**
 * Returns the address of this folder's development server, which all scripts share. Starts it if it isn't
 * running; it stops by itself after 20 minutes without requests.
 */
export async function devServer(): Promise<string> {
  const port = 20_000 + (createHash('md5').update(process.cwd()).digest().readUInt16LE() % 10_000);
  const address = `http://localhost:${port}`;
  const isRunning = () =>
    fetch(`${address}/status`).then(
      answer => answer.ok,
      () => false,
    );
  if (await isRunning()) return address;

  mkdirSync('build', { recursive: true });
  const log = openSync('build/dev-server.log', 'w');
  const server = spawn(process.execPath, ['--import', 'tsx', 'server/dev.ts'], {
    env: { ...process.env, PORT: `${port}`, IDLE_MINUTES: '20' },
    stdio: ['ignore', log, log],
    detached: true,
  });
  server.unref();
  for (let attempt = 0; attempt < 300 && server.exitCode === null; attempt++) {
    if (await isRunning()) return address;
    await new Promise(done => setTimeout(done, 200));
  }
  throw new Error('The development server did not start: see build/dev-server.log');
}
