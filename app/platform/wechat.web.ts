import type { wechat as phones } from './wechat';

const no = async () => false;

/** Browsers can't hand anything to WeChat. */
export const wechat: typeof phones = {
  register: no,
  async openProgram() {
    throw new Error('请在手机App中打开');
  },
  isInstalled: no,
  shareProgram: no,
  sharePage: no,
  sharePicture: no,
};
