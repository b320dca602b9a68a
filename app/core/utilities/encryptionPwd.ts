import { ecb } from '@noble/ciphers/aes.js';
import { utf8ToBytes } from '@noble/ciphers/utils.js';
import { settings } from '../settings';

/** A password as the back end takes it, sealed with the key that both know. */
export function encryptionPwd(text: string): string {
  const sealed = ecb(utf8ToBytes(settings.passwordKey)).encrypt(utf8ToBytes(text));
  return btoa(String.fromCharCode(...sealed)).replaceAll('/', '_');
}
