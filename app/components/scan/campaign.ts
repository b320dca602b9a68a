import { settings } from '../../core/settings';

/** Only the campaign page on one of its own servers: what was scanned is opened with a login. */
export function isCampaignPage(text: string): boolean {
  try {
    const { origin, hash } = new URL(text);
    return settings.campaignOrigins.includes(origin) && hash.startsWith('#/speedUp');
  } catch {
    return false;
  }
}
