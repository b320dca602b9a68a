import { readdirSync } from 'node:fs';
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
  // What has been asked is answered first: nobody would know what became of an order.
  server.on('close', () => process.exit());
  const end = () => {
    // Lines that are at work now are to rest no longer.
    server.keepAliveTimeout = 1;
    server.close();
  };
  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, end);
}
