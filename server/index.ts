import { serve } from './serve';
import { readSettings } from './settings';
import { builtPages } from './web';

/** Serves the finished web build in a folder until the program is told to end. */
export function serveBuild(folder: string) {
  const server = serve(builtPages(folder), readSettings());
  // What has been asked is answered first: nobody would know what became of an order.
  server.on('close', () => process.exit());
  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => server.close());
}
