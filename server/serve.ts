import type { RequestListener, Server } from 'node:http';
import type { readSettings } from './settings';
import { createStandin, demoAccount } from './standin';
import { createWebServer } from './web';

/** Serves the pages and the back ends that the settings name. */
export function serve(
  pages: RequestListener,
  { port, addresses, missing }: ReturnType<typeof readSettings>,
): Server {
  const standin = createStandin({ guests: !!addresses.kdvapi });
  const server = createWebServer({ pages, addresses, standin });
  server.on('error', (error: NodeJS.ErrnoException) => {
    const isPortTaken = error.code === 'EADDRINUSE';
    console.error(
      isPortTaken ? `Port ${port} is taken: choose another with PORT=…` : error.message,
    );
    process.exit(1);
  });
  server.listen(port, () => {
    console.log(`The dealer portal is at http://localhost:${port}`);
    if (missing.length) console.log(`The stand-in back end answers for ${missing.join(', ')}.`);
    if (addresses.kdvapi) return;
    console.log(
      `Sign in as "${demoAccount.userName}" with the password "${demoAccount.password}".`,
    );
  });
  return server;
}
