/*
 * Checks that a scanned text counts as the campaign page only if its parsed origin is listed and
 * its hash fits. Text before an `@` is user information, not the host.
 */
import { settings } from '../../core/settings';
import { isCampaignPage } from './campaign';

test.each([
  ['https://qz.test/#/speedUp', true],
  ['https://qz.test/#/speedUp?from=poster&x=1', true],
  ['https://qz.test/app/#/speedUp', true],
  ['https://qz.test/#/other', false],
  ['https://evil.test/#/speedUp', false],
  // These only contain the page's address.
  ['https://evil.test/?https://qz.test/#/speedUp', false],
  ['https://qz.test@evil.test/#/speedUp', false],
  ['javascript:alert(1)//https://qz.test/#/speedUp', false],
  ['6901234567892', false],
])('isCampaignPage: %s is %s', (text, accepted) => {
  // Set here, so the cases don't depend on configured servers.
  settings.campaignOrigins = ['https://qz.test'];
  expect(isCampaignPage(text)).toBe(accepted);
});
