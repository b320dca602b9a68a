import { createServer, type RequestListener } from 'node:http';
import { getRequestListener } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { type Context, Hono } from 'hono';
import { type BackEnds, backEnds } from './backEnds';

/** The pages of a finished web build. */
export function builtPages(folder: string): RequestListener {
  const build = {
    root: folder,
    precompressed: true,
    onFound: (path: string, c: Context) => {
      const named = /[-.][0-9a-f]{32}\./.test(path);
      c.header('Cache-Control', named ? 'public, max-age=31536000, immutable' : 'no-cache');
    },
  };
  const app = new Hono();
  app.get('*', serveStatic(build));
  // A missing script must never be answered with a page; any other path is one of the app's own.
  app.get('/_expo/*', c => c.notFound());
  app.get('/assets/*', c => c.notFound());
  app.get('*', serveStatic({ ...build, path: 'index.html' }));
  return getRequestListener(app.fetch);
}

/** The app and its back ends under one address, as a browser needs them. */
export function createWebServer({ pages, ...rest }: BackEnds & { pages: RequestListener }) {
  const answered = backEnds(rest);
  return createServer((request, response) => {
    if (!answered(request, response)) pages(request, response);
  });
}
