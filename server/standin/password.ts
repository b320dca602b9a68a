/*
 * Decrypts passwords sent as Base64 text of AES-ECB blocks, and checks new passwords against rules
 * in a fixed order, so that the first broken one is reported.
 */
import { ecb } from '@noble/ciphers/aes.js';
import { settings } from '../../app/core/settings';
import { refuse } from './kit';

const key = new TextEncoder().encode(settings.passwordKey);

export function decryptPassword(text: unknown): string {
  try {
    const bytes = Uint8Array.from(atob(String(text).replace(/_/g, '/')), c => c.charCodeAt(0));
    return new TextDecoder().decode(ecb(key).decrypt(bytes));
  } catch {
    // Malformed Base64, a wrong block length and wrong padding all end in this refusal.
    return refuse('密码格式错误');
  }
}

/** Returns the rule that a new password breaks, as the password pages list it. */
export function checkNewPassword(password: string, account: string): string | undefined {
  if (password.length < 8 || password.length > 20) return '密码至少8位，不能超过20位';
  const kinds = [/[A-Z]/, /[a-z]/, /\d/, /[^A-Za-z\d]/];
  if (!kinds.every(kind => kind.test(password)))
    return '密码需同时包含大写字母、小写字母、数字、特殊字符等4种类型';
  // Spaces and Chinese characters count as special characters above, hence this check.
  if (/[\s\u4e00-\u9fff]/.test(password)) return '密码不可包含空格、中文';
  if (/velmora/i.test(password) || password.toLowerCase().includes(account.toLowerCase()))
    return '密码不可包含velmora、登录账号';
  return undefined;
}
