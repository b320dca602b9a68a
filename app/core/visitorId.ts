import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

/** An id for one login, from which its token can't be found out. */
export const visitorId = (token: string) =>
  token ? bytesToHex(sha256(utf8ToBytes(token))).slice(0, 16) : '';
