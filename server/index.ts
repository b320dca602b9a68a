import { readdirSync } from 'node:fs';
import type { ServerResponse } from 'node:http';
import path from 'node:path';
import { serve } from './serve';
import { readSettings } from './settings';
import { builtPages } from './web';

/** Serves the finished web build in a folder until the program is told to end. */
export function serveBuild(folder: string) {
  const builds = path.dirname(folder);
  // One that is still being written has a dot in its name.
  const whole = readdirSync(builds).filter(name => !name.includes('.'));
  const pages = builtPages(
    folder,
    whole.map(name => path.join(builds, name)),
  );
  const server = serve(pages, readSettings());

  const atWork = new Set<ServerResponse>();
  let ending = false;
  /** What is asked on this line from now on, another server is to answer. */
  const endLine = (answer: ServerResponse) =>
    answer.headersSent || answer.setHeader('connection', 'close');
  server.prependListener('request', (_, answer) => {
    atWork.add(answer);
    if (ending) endLine(answer);
    answer.on('close', () => {
      atWork.delete(answer);
      if (ending && !atWork.size) process.exit();
    });
  });
  // What has been asked is answered first: nobody would know what became of an order.
  const end = () => {
    ending = true;
    server.close();
    atWork.forEach(endLine);
    if (!atWork.size) process.exit();
  };
  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, end);
}
