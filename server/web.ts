import { readdirSync, readFileSync } from 'node:fs';
import { createServer, type RequestListener } from 'node:http';
import path from 'node:path';
import { getRequestListener } from '@hono/node-server';
import { type Context, Hono } from 'hono';
import { serveStatic } from 'hono/serve-static';
import { type BackEnds, backEnds } from './backEnds';

function filesIn(folder: string) {
  const entries = readdirSync(folder, { recursive: true, withFileTypes: true });
  const files = entries.filter(entry => entry.isFile());
  return new Map(
    files.map(({ parentPath, name }) => {
      const file = path.join(parentPath, name);
      return [path.relative(folder, file).replaceAll(path.sep, '/'), readFileSync(file)] as const;
    }),
  );
}

/** Whether the file's name holds a hash of its content. */
const isNamed = (file: string) => /[-.][0-9a-f]{32}\./.test(file);

/**
 * The pages of a finished web build, a few megabytes, kept in memory: users can go on working when the
 * folder is replaced or deleted. `older` builds are for users who opened the app before an update and
 * still load pages of theirs.
 */
export function builtPages(folder: string, older: string[] = []): RequestListener {
  const named = older.flatMap(build => [...filesIn(build)].filter(([file]) => isNamed(file)));
  const files = new Map([...named, ...filesIn(folder)]);
  const build = {
    precompressed: true,
    getContent: async (file: string) => files.get(file) ?? null,
    onFound: (path: string, c: Context) => {
      c.header('Cache-Control', isNamed(path) ? 'public, max-age=31536000, immutable' : 'no-cache');
      // Otherwise another site could show the app in a frame and trick dealers into taps.
      c.header('Content-Security-Policy', "frame-ancestors 'self'");
    },
  };
  const app = new Hono();
  app.get('*', serveStatic(build));
  // A missing script must not be answered with a page; any other path is one of the app's own.
  app.get('/_expo/*', c => c.notFound());
  app.get('/assets/*', c => c.notFound());
  app.get('*', serveStatic({ ...build, path: 'index.html' }));
  // Some front servers check like this, without a host, whether the server is alive.
  app.options('*', c => c.body(null, 204));
  return getRequestListener(app.fetch, { hostname: 'localhost' });
}

const patience = {
  /**
   * Longer than any front server keeps an idle connection open: an order sent just as this side closes it
   * would be lost.
   */
  keepAliveTimeout: 130_000,
  /** A video may take long over a slow connection; one that sends nothing is closed much earlier. */
  requestTimeout: 3_600_000,
};

/** Serves the app and its back ends under one address, as browsers need it. */
export function createWebServer({ pages, ...rest }: BackEnds & { pages: RequestListener }) {
  const answered = backEnds(rest);
  return createServer(patience, (request, response) => {
    if (!answered(request, response)) pages(request, response);
  });
}
