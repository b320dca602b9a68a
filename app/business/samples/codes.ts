import { bytesToUtf8 } from '@noble/ciphers/utils.js';
import { dms } from '../../api';
import { settings } from '../../core/settings';
import { session } from '../../core/store';

const decode = (text: string) =>
  bytesToUtf8(Uint8Array.from(atob(text), letter => letter.charCodeAt(0)));

const hasPrefix = (text: string, prefix: string) => !!prefix && text.startsWith(prefix);

/** Extracts the bar code from a scanned text. The maker's labels contain more than the code. */
export function parseScanCode(text: string): string {
  if (text.startsWith('PWX')) return decode(text.slice(3)).slice(12);
  if (hasPrefix(text, settings.wechatCodes)) return text;
  if (hasPrefix(text, settings.productCodes)) {
    const code = /^[^?]*\?a1=([^&]*)/.exec(text)?.[1];
    if (code && Number(code) !== 0) return code;
  }
  return /^https?:/.test(text) ? text.slice(text.lastIndexOf('/') + 1) : text;
}

/** The reason why a machine with this code can't be displayed as this model, if there is one. */
export async function codeProblem(barCode: string, model: string): Promise<string | undefined> {
  const { code, msg } = await dms(
    'judgeBarCode',
    { barCode, model, userAccount: session().kdvCode },
    { ok: () => true },
  );
  return Number(code) === 0 ? undefined : msg || '条码与型号不匹配';
}
