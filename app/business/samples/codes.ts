import { bytesToUtf8 } from '@noble/ciphers/utils.js';
import { dms } from '../../api';
import { settings } from '../../core/settings';
import { session } from '../../core/store';

const decoded = (text: string) =>
  bytesToUtf8(Uint8Array.from(atob(text), letter => letter.charCodeAt(0)));

const begins = (text: string, prefix: string) => !!prefix && text.startsWith(prefix);

/** The bar code that a scanned text stands for: labels of the maker hold more than that. */
export function parseScanCode(text: string): string {
  if (text.startsWith('PWX')) return decoded(text.slice(3)).slice(12);
  if (begins(text, settings.wechatCodes)) return text;
  if (begins(text, settings.productCodes)) {
    const code = /^[^?]*\?a1=([^&]*)/.exec(text)?.[1];
    if (code && Number(code) !== 0) return code;
  }
  return /^https?:/.test(text) ? text.slice(text.lastIndexOf('/') + 1) : text;
}

/** Why a machine with this code can't be shown as this model; nothing when it can. */
export async function strangeCode(barCode: string, model: string): Promise<string | undefined> {
  const { code, msg } = await dms(
    'judgeBarCode',
    { barCode, model, userAccount: session().kdvCode },
    { ok: () => true },
  );
  return Number(code) === 0 ? undefined : msg || '条码与型号不匹配';
}
