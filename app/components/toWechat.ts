import { Toast } from '../core/kit';
import { ShownError } from '../core/ShownError';
import { settings } from '../core/settings';
import { wechat } from '../platform/wechat';

/** Hands something to WeChat, where the user picks whom it goes to; true once it has gone. */
export async function toWechat(send: () => Promise<boolean>): Promise<boolean> {
  if (!(await wechat.isInstalled())) throw new ShownError('请先安装微信');
  await wechat.register(settings.wechatApp, settings.wechatLink);
  const sent = await send();
  if (sent) Toast.success('分享成功');
  return sent;
}
