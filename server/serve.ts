import { existsSync } from 'node:fs';
import type { RequestListener, Server } from 'node:http';
import { addressesIn, type Role, roles } from './backEnds';
import { createStandin, demoAccount } from './standin';
import { createWebServer } from './web';

/** Serves the pages on PORT, together with the back ends that the settings name. */
export function serve(pages: RequestListener): Server {
  if (existsSync('.env')) process.loadEnvFile('.env');

  const addresses = addressesIn(process.env);
  const missing = Object.entries(roles).flatMap(([role, setting]) =>
    addresses[role as Role] ? [] : [setting],
  );
  const standin = createStandin({ guests: !!addresses.kdvapi });

  const port = Number(process.env.PORT || 3000);
  const server = createWebServer({ pages, addresses, standin });
  server.on('error', (error: NodeJS.ErrnoException) => {
    const taken = error.code === 'EADDRINUSE';
    console.error(taken ? `Port ${port} is taken: choose another with PORT=…` : error.message);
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
