import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Image } from '../../core/controls/Image';
import { settings } from '../../core/settings';

/** Sends the mall's session only to its own servers, and only over HTTPS. */
function cookie(address: string, msid?: string) {
  const host = /^https:\/\/([^/?#:@\\]+)(?::443)?(?:[/?#]|$)/i.exec(address)?.[1]?.toLowerCase();
  return msid && host && settings.mallHosts.includes(host) ? { Cookie: `msid=${msid}` } : undefined;
}

/** A picture that the mall only shows to signed-in users. */
export const MallPicture = ({ address = '', msid }: { address?: string; msid?: string }) => (
  <Image source={{ uri: address, headers: cookie(address, msid) }} style={[s.w100, s.h100]} />
);
