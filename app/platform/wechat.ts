import { NativeModules } from 'react-native';

interface Sdk {
  registerApp(id: string, universalLink: string): Promise<boolean>;
  launchMiniProgram(program: {
    userName: string;
    /** 0: its release, 2: its preview. */
    miniProgramType: 0 | 2;
    path: string;
  }): Promise<unknown>;
}

/** Phone builds carry the SDK; browsers never do. */
const sdk: Sdk | undefined = NativeModules.WeChat;

export const wechat = {
  /** Must come before anything else is asked of it. */
  register: async (id: string, universalLink: string) =>
    (await sdk?.registerApp(id, universalLink)) ?? false,

  async openProgram(id: string, path: string, preview: boolean) {
    if (!sdk) throw new Error('请在手机App中打开');
    await sdk.launchMiniProgram({ userName: id, miniProgramType: preview ? 2 : 0, path });
  },
};
