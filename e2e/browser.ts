import { chromium } from 'playwright-core';
import { findBrowser } from '../scripts/lib/browser.mjs';
import type { Standin } from '../server/standin';
import { sessionFor } from '../test/session';

/** The phone that most of the shop people hold. */
export const phone = { width: 375, height: 812 };

export const openBrowser = async () =>
  chromium.launch({
    executablePath: await findBrowser(),
    args: ['--disable-quic', '--disable-background-networking', '--disable-component-update'],
  });

/** What the browser keeps of a signed-in account. */
export async function signedIn(standin: Standin, account?: string) {
  const value = JSON.stringify(await sessionFor(standin, account));
  return { name: 'userModel', value: JSON.stringify({ value }) };
}
