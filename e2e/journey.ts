import { mkdirSync } from 'node:fs';
import type { RequestListener } from 'node:http';
import type { AddressInfo } from 'node:net';
import path from 'node:path';
import { after, test } from 'node:test';
import type { Browser, BrowserContext, BrowserContextOptions, Page } from 'playwright-core';
import { forward } from '../server/proxy';
import { createStandin, type Standin } from '../server/standin';
import { builtPages, createWebServer } from '../server/web';
import { openBrowser, openPath, openPhone, signIn, trackRequests } from './browser';

const shotsFolder = path.resolve('shots');
/** Long enough for a machine that is busy with other work. */
const timeout = 60_000;
/** In milliseconds. Buttons treat taps that follow each other faster as one double tap. */
const tapPause = 100;

export interface Journey {
  /** In frames use `click`: Chromium adds a frame's offset twice to simulated taps, so they miss. */
  page: Page;
  /** The back ends of this journey: read their data in `world`, or make them fail with `faults`. */
  standin: Standin;
  open: (path?: string) => Promise<void>;
  /** Signs an account in on pages that are opened afterwards. Default: "demo". */
  signIn: (account?: string) => Promise<void>;
  /** Ends an account's session once `page` is idle, because any running request would lead to the sign-in page. */
  expire: (account: string) => Promise<void>;
  /** Opens another phone with the same back ends. The account "none" isn't signed in. */
  phone: (account: string, options?: BrowserContextOptions) => Promise<BrowserContext>;
  /** Saves a picture of `page`, or of another page, in the folder "shots". */
  shot: (name: string, target?: Page) => Promise<void>;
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

/** A test that walks through the app as users do, with new back ends and empty browser storage. */
export function journey(title: string, run: (journey: Journey) => Promise<void>) {
  test(title, async () => {
    standin = createStandin();
    browser ??= openBrowser(tapPause);
    const phones: BrowserContext[] = [];
    const phone = async (account: string, options: BrowserContextOptions = {}) => {
      const context = await openPhone((await browser) as Browser, {
        ...options,
        baseURL: await address,
      });
      phones.push(context);
      context.setDefaultTimeout(timeout);
      if (account !== 'none') await signIn(context, standin, account);
      return context;
    };
    const context = await phone('none');
    const page = await context.newPage();
    const untilIdle = trackRequests(page);
    const pageErrors: Error[] = [];
    page.on('pageerror', error => pageErrors.push(error));

    const shot = async (name: string, target = page) => {
      mkdirSync(shotsFolder, { recursive: true });
      await target.screenshot({ path: path.join(shotsFolder, `${name}.png`) });
    };
    try {
      await run({
        page,
        standin,
        shot,
        phone,
        open: (target = '/') => openPath(page, target),
        signIn: account => signIn(context, standin, account),
        expire: account => untilIdle().then(() => standin.expire(account)),
      });
      if (pageErrors[0]) throw pageErrors[0];
    } catch (error) {
      await shot(`failed: ${title}`).catch(() => {});
      throw error;
    } finally {
      await Promise.all(phones.map(phoneContext => phoneContext.close()));
    }
  });
}
