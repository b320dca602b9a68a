import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Image } from '../../core/controls/Image';
import { settings } from '../../core/settings';

/** The session is the mall's: no other server, and no open line, may learn it. */
function cookie(address: string, msid?: string) {
  const host = /^https:\/\/([^/?#:@\\]+)(?::443)?(?:[/?#]|$)/i.exec(address)?.[1]?.toLowerCase();
  return msid && host && settings.mallHosts.includes(host) ? { Cookie: `msid=${msid}` } : undefined;
}

/** A picture that the mall shows to its own users only. */
export const MallPicture = ({ address = '', msid }: { address?: string; msid?: string }) => (
  <Image source={{ uri: address, headers: cookie(address, msid) }} style={[s.w100, s.h100]} />
);
