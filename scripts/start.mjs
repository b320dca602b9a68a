// Serves the app with its back ends: the finished web build, or (`npm run dev`) what is being written.
import { spawn } from 'node:child_process';
import { webBuild } from './lib/build.mjs';
import { install, root } from './lib/project.mjs';

await install();

const program = ['server/dev.ts'];
if (process.argv[2] !== 'dev') {
  const { ok, folder, output } = await webBuild(console.log);
  if (!ok) {
    console.error(output);
    process.exit(1);
  }
  program.splice(0, 1, 'server/index.ts', folder);
}

const server = spawn(process.execPath, ['--import', 'tsx', ...program], {
  cwd: root,
  stdio: 'inherit',
});
server.on('exit', code => process.exit(code ?? 0));
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => server.kill(signal));
