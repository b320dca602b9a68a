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
  const finishedBuilds = readdirSync(builds).filter(name => !name.includes('.'));
  const pages = builtPages(
    folder,
    finishedBuilds.map(name => path.join(builds, name)),
  );
  const server = serve(pages, readSettings());

  const openResponses = new Set<ServerResponse>();
  let isStopping = false;
  /** Closes the connection after this answer, so that the next request goes to another server. */
  const closeConnection = (answer: ServerResponse) =>
    answer.headersSent || answer.setHeader('connection', 'close');
  server.prependListener('request', (_, answer) => {
    // This answer waits for another on its connection, and would never be closed if that connection broke.
    if (!answer.socket) return;
    openResponses.add(answer);
    if (isStopping) closeConnection(answer);
    answer.on('close', () => {
      openResponses.delete(answer);
      if (isStopping && !openResponses.size) process.exit();
    });
  });
  // Open requests are answered before the process ends. Otherwise users wouldn't know whether their order exists.
  const stop = () => {
    isStopping = true;
    server.close();
    openResponses.forEach(closeConnection);
    if (!openResponses.size) process.exit();
  };
  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, stop);
}
