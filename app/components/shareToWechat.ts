import { Toast } from '../core/kit';
import { isWeb } from '../core/PlatformFlags';
import { ShownError } from '../core/ShownError';
import { settings } from '../core/settings';
import { wechat } from '../platform/wechat';

/** Shares something in WeChat, where the user chooses the receiver. Resolves with true once it is sent. */
export async function shareToWechat(send: () => Promise<boolean>): Promise<boolean> {
  if (!(await wechat.isInstalled()))
    throw new ShownError(isWeb ? '请在手机App中打开' : '请先安装微信');
  await wechat.register(settings.wechatApp, settings.wechatLink);
  const isSent = await send();
  if (isSent) Toast.success('分享成功');
  return isSent;
}
