import type { wechat as phoneModule } from './wechat';

async function unavailable(): Promise<never> {
  throw new Error('请在手机App中打开');
}

/** Browsers can't send anything to WeChat. */
export const wechat: typeof phoneModule = {
  register: unavailable,
  openProgram: unavailable,
  isInstalled: unavailable,
  shareProgram: unavailable,
  sharePage: unavailable,
  sharePicture: unavailable,
};
