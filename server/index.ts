import { readdirSync } from 'node:fs';
import type { ServerResponse } from 'node:http';
import path from 'node:path';
import { serve } from './serve';
import { readSettings } from './settings';
import { builtPages } from './web';

/** Serves the finished web build in a folder until the process is told to stop. */
export function serveBuild(folder: string) {
  const builds = path.dirname(folder);
  // Builds that aren't finished yet have a dot in their name.
  const whole = readdirSync(builds).filter(name => !name.includes('.'));
  const pages = builtPages(
    folder,
    whole.map(name => path.join(builds, name)),
  );
  const server = serve(pages, readSettings());

  const atWork = new Set<ServerResponse>();
  let ending = false;
  /** Closes the connection after this answer, so that the next request goes to another server. */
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
  // Open requests are answered first: otherwise users wouldn't know whether their order was placed.
  const end = () => {
    ending = true;
    server.close();
    atWork.forEach(endLine);
    if (!atWork.size) process.exit();
  };
  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, end);
}
