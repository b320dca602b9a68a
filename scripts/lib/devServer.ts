import { spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { mkdirSync, openSync } from 'node:fs';

/**
 * The address of the development server for this folder; it is started if none runs. All scripts in the
 * folder share it; it stops by itself when it is no longer used.
 */
export async function devServer(): Promise<string> {
  const port = 20_000 + (createHash('md5').update(process.cwd()).digest().readUInt16LE() % 10_000);
  const address = `http://localhost:${port}`;
  const stands = () =>
    fetch(`${address}/status`).then(
      answer => answer.ok,
      () => false,
    );
  if (await stands()) return address;

  mkdirSync('build', { recursive: true });
  const log = openSync('build/dev-server.log', 'w');
  const server = spawn(process.execPath, ['--import', 'tsx', 'server/dev.ts'], {
    env: { ...process.env, PORT: `${port}`, IDLE_MINUTES: '20' },
    stdio: ['ignore', log, log],
    detached: true,
  });
  server.unref();
  for (let tries = 0; tries < 300 && server.exitCode === null; tries++) {
    if (await stands()) return address;
    await new Promise(done => setTimeout(done, 200));
  }
  throw new Error('The development server did not start: see build/dev-server.log');
}
