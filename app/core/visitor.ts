import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

/** The same for one login, and telling nothing of it. */
export const visitor = (token: string) =>
  token ? bytesToHex(sha256(utf8ToBytes(token))).slice(0, 16) : '';
