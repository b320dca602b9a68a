import { spawn } from 'node:child_process';
import { webBuild } from './lib/build.mjs';
import { install, root } from './lib/project.mjs';

await install();
const { ok, folder, output } = await webBuild(console.log);
if (!ok) {
  console.error(output);
  process.exit(1);
}
const server = spawn(process.execPath, ['--import', 'tsx', 'server/index.ts', folder], {
  cwd: root,
  stdio: 'inherit',
});
server.on('exit', code => process.exit(code ?? 0));
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => server.kill(signal));
