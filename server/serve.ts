import { existsSync } from 'node:fs';
import type { RequestListener, Server } from 'node:http';
import { type Addresses, roles } from './backEnds';
import { createStandin, demoAccount } from './standin';
import { createWebServer } from './web';

/** Serves the pages on PORT, together with the back ends that the settings name. */
export function serve(pages: RequestListener): Server {
  if (existsSync('.env')) process.loadEnvFile('.env');

  const addresses: Addresses = {};
  const missing: string[] = [];
  for (const [role, setting] of Object.entries(roles)) {
    const address = process.env[setting];
    if (address) addresses[role as keyof Addresses] = new URL(address).href;
    else missing.push(setting);
  }

  const port = Number(process.env.PORT || 3000);
  const server = createWebServer({ pages, addresses, standin: createStandin() });
  server.on('error', (error: NodeJS.ErrnoException) => {
    const taken = error.code === 'EADDRINUSE';
    console.error(taken ? `Port ${port} is taken: choose another with PORT=…` : error.message);
    process.exit(1);
  });
  server.listen(port, () => {
    console.log(`The dealer portal is at http://localhost:${port}`);
    if (!missing.length) return;
    console.log(`The stand-in back end answers for ${missing.join(', ')}.`);
    console.log(
      `Sign in as "${demoAccount.userName}" with the password "${demoAccount.password}".`,
    );
  });
  return server;
}
