import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { device } from '../platform/device';

/** This phone as the back end knows it, which binds accounts to it; empty when it tells nothing. */
export async function deviceIdentity(): Promise<string> {
  const fingerprint = await device.fingerprint();
  return fingerprint && bytesToHex(md5(utf8ToBytes(fingerprint)));
}
