import { Toast } from '../../core/kit';
import { clipboard } from '../../platform/clipboard';

export async function copyText(text: string, message = '复制成功') {
  await clipboard.write(text);
  Toast.success(message);
}
