import { readdirSync, readFileSync } from 'node:fs';
import { createServer, type RequestListener } from 'node:http';
import path from 'node:path';
import { getRequestListener } from '@hono/node-server';
import { type Context, Hono } from 'hono';
import { serveStatic } from 'hono/serve-static';
import { type BackEnds, backEnds } from './backEnds';
import { pathOf } from './proxy';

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

/** Whether the file's name contains a hash of its content. */
const hasHash = (file: string) => /[-.][0-9a-f]{32}\./.test(file);

function isDecodable(path: string) {
  try {
    decodeURI(path);
    return true;
  } catch {
    return false;
  }
}

/**
 * Serves a finished web build from memory (a few megabytes), so users aren't disturbed when its folder is
 * replaced or deleted. Users who opened the app before an update still load pages from `olderBuilds`.
 */
export function builtPages(folder: string, olderBuilds: string[] = []): RequestListener {
  const hashedFiles = olderBuilds.flatMap(build =>
    [...filesIn(build)].filter(([file]) => hasHash(file)),
  );
  const files = new Map([...hashedFiles, ...filesIn(folder)]);
  const build = {
    precompressed: true,
    getContent: async (file: string) => files.get(file) ?? null,
    onFound: (path: string, c: Context) => {
      c.header('Cache-Control', hasHash(path) ? 'public, max-age=31536000, immutable' : 'no-cache');
      // Otherwise another site could show the app in a frame, and trick dealers into tapping something.
      c.header('Content-Security-Policy', "frame-ancestors 'self'");
    },
  };
  const app = new Hono();
  app.get('*', serveStatic(build));
  // Missing scripts and assets are answered with 404, all other paths with the app.
  app.get('/_expo/*', c => c.notFound());
  app.get('/assets/*', c => c.notFound());
  app.get('*', serveStatic({ ...build, path: 'index.html' }));
  // Some front servers check with this request, without a host, whether the server is running.
  app.options('*', c => c.body(null, 204));
  const answer = getRequestListener(app.fetch, { hostname: 'localhost' });
  return (request, response) => {
    // Hono would decode an invalid path piece by piece, and a few long ones would keep everybody waiting.
    if (isDecodable(pathOf(request.url ?? ''))) answer(request, response);
    else response.writeHead(400).end('Bad path');
  };
}

const timeouts = {
  /**
   * Longer than any front server keeps idle connections open. If this side closed one first, an order that is
   * sent at that moment would be lost.
   */
  keepAliveTimeout: 130_000,
  /** Videos may take long on slow connections. Connections that send nothing are closed much earlier. */
  requestTimeout: 3_600_000,
};

/** Serves the app and its back ends under one address, as browsers need it. */
export function createWebServer({ pages, ...rest }: BackEnds & { pages: RequestListener }) {
  const answerBackEnd = backEnds(rest);
  const answer: RequestListener = (request, response) => {
    // Node 20 only reads a thousand headers. Without its length, a body would be taken for the next user's request.
    if (request.rawHeaders.length >= 2000) response.writeHead(431).end('Too many headers');
    else if (!answerBackEnd(request, response)) pages(request, response);
  };
  const server = createServer(timeouts, (request, response) => {
    // A caller may send requests without waiting for answers. Each waits for its turn: before that, nothing
    // would report that the connection broke, and thousands of downloads would go on for nobody.
    if (response.socket) answer(request, response);
    // The limit below doesn't count requests of HTTP 1.0, which no front server sends ahead.
    else if (request.httpVersion !== '1.1') request.socket.destroy();
    else response.once('socket', () => answer(request, response));
  });
  // Hundreds of thousands of waiting requests would halt the server for minutes once their caller has left.
  server.maxRequestsPerSocket = 1000;
  return server;
}
