import { ecb } from '@noble/ciphers/aes.js';
import { utf8ToBytes } from '@noble/ciphers/utils.js';
import { settings } from '../settings';

/** Encrypts a password with the key that the back end also has. */
export function encryptionPwd(text: string): string {
  const encrypted = ecb(utf8ToBytes(settings.passwordKey)).encrypt(utf8ToBytes(text));
  return btoa(String.fromCharCode(...encrypted)).replaceAll('/', '_');
}
