import type { wechat as phoneModule } from './wechat';

const unavailable = async () => false;

/** Browsers can't send anything to WeChat. */
export const wechat: typeof phoneModule = {
  register: unavailable,
  async openProgram() {
    throw new Error('请在手机App中打开');
  },
  isInstalled: unavailable,
  shareProgram: unavailable,
  sharePage: unavailable,
  sharePicture: unavailable,
};
