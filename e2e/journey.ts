import { mkdirSync } from 'node:fs';
import type { RequestListener } from 'node:http';
import type { AddressInfo } from 'node:net';
import path from 'node:path';
import { after, test } from 'node:test';
import type { Browser, BrowserContext, BrowserContextOptions, Page } from 'playwright-core';
import { forward } from '../server/proxy';
import { createStandin, type Standin } from '../server/standin';
import { builtPages, createWebServer } from '../server/web';
import { openBrowser, openPath, openPhone, signIn } from './browser';

const shots = path.resolve('shots');
const patience = 30_000;
/** Buttons take two taps that are closer than fingers can be for one. */
const rest = 100;

export interface Journey {
  /**
   * Taps miss what stands in a frame, for Chromium moves those that are made up by the frame's place
   * twice: there it takes a `click`.
   */
  page: Page;
  /** The back ends of this journey alone: look into them, or make them fail with `faults`. */
  standin: Standin;
  /** Opens a path of the app. */
  open: (path?: string) => Promise<void>;
  /** Lets the next page opened find an account signed in. */
  signIn: (account?: string) => Promise<void>;
  /** Another phone with the same back end; "none" for a user who isn't signed in. */
  phone: (account: string, options?: BrowserContextOptions) => Promise<BrowserContext>;
  /** Keeps a picture of the page, or of another, in the folder "shots". */
  shot: (name: string, of?: Page) => Promise<void>;
}

let standin: Standin;
let browser: Promise<Browser> | undefined;

/** A folder with a finished build, or the address of the development server. */
const build = process.env.WEB_BUILD ?? '';
const pages: RequestListener = build.startsWith('http')
  ? (request, response) => forward(request, response, { address: build, rest: request.url ?? '' })
  : builtPages(build);

const server = createWebServer({
  pages,
  standin: { fetch: request => standin.fetch(request) },
});
const address = new Promise<string>(resolve => {
  server.listen(0, '127.0.0.1', () =>
    resolve(`http://localhost:${(server.address() as AddressInfo).port}`),
  );
});

after(async () => {
  await (await browser)?.close();
  server.closeAllConnections();
  server.close();
});

/** One way through the app, in a fresh browser with a fresh back end. */
export function journey(title: string, walk: (journey: Journey) => Promise<void>) {
  test(title, async () => {
    standin = createStandin();
    browser ??= openBrowser(rest);
    const phones: BrowserContext[] = [];
    const phone = async (account: string, options: BrowserContextOptions = {}) => {
      const context = await openPhone((await browser) as Browser, {
        ...options,
        baseURL: await address,
      });
      phones.push(context);
      context.setDefaultTimeout(patience);
      if (account !== 'none') await signIn(context, standin, account);
      return context;
    };
    const context = await phone('none');
    const page = await context.newPage();
    const broken: Error[] = [];
    page.on('pageerror', error => broken.push(error));

    const shot = async (name: string, of = page) => {
      mkdirSync(shots, { recursive: true });
      await of.screenshot({ path: path.join(shots, `${name}.png`) });
    };
    try {
      await walk({
        page,
        standin,
        shot,
        phone,
        open: (target = '/') => openPath(page, target),
        signIn: account => signIn(context, standin, account),
      });
      if (broken[0]) throw broken[0];
    } catch (error) {
      await shot(`failed: ${title}`).catch(() => {});
      throw error;
    } finally {
      await Promise.all(phones.map(used => used.close()));
    }
  });
}
