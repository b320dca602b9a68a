import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

/** An id for a login that does not reveal its token. */
export const visitorId = (token: string) =>
  token ? bytesToHex(sha256(utf8ToBytes(token))).slice(0, 16) : '';
