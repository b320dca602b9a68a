import { settings } from '../../core/settings';

/** Accepts the campaign page only on its own servers, because it is opened with the user's login. */
export function isCampaignPage(text: string): boolean {
  try {
    const { origin, hash } = new URL(text);
    return settings.campaignOrigins.includes(origin) && hash.startsWith('#/speedUp');
  } catch {
    return false;
  }
}
