import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { device } from '../platform/device';

/** This phone's id at the back end, which binds accounts to it; empty if the phone gives none. */
export async function deviceIdentity(): Promise<string> {
  const fingerprint = await device.fingerprint();
  return fingerprint && bytesToHex(md5(utf8ToBytes(fingerprint)));
}
