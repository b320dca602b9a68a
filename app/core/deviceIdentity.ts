import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { device } from '../platform/device';

/** The id of this phone, to which the back end binds accounts. Empty if the phone provides none. */
export async function deviceIdentity(): Promise<string> {
  const fingerprint = await device.fingerprint();
  return fingerprint && bytesToHex(md5(utf8ToBytes(fingerprint)));
}
