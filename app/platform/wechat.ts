import { NativeModules } from 'react-native';

interface Sdk {
  registerApp(id: string, universalLink: string): Promise<boolean>;
  launchMiniProgram(program: {
    userName: string;
    /** 0: its release, 2: its preview. */
    miniProgramType: 0 | 2;
    path: string;
  }): Promise<unknown>;
  isWXAppInstalled(): Promise<boolean>;
  shareMiniProgram(card: {
    userName: string;
    /** 0: its release, 1: the developers' version. */
    miniProgramType: 0 | 1;
    path: string;
    title: string;
    thumbImageUrl: string;
    webpageUrl: string;
    scene: number;
  }): Promise<{ errCode: number }>;
  shareImage(picture: { imageUrl: string; scene: number }): Promise<{ errCode: number }>;
}

/** A page of a mini program, as it is sent to people. */
interface ProgramCard {
  id: string;
  path: string;
  title: string;
  thumbnail: string;
  /** For those who can't open mini programs. */
  page: string;
  preview: boolean;
  /** 0: a chat, 1: the moments. */
  scene: number;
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

  isInstalled: async () => (await sdk?.isWXAppInstalled()) ?? false,

  /** True once it was sent. */
  async shareProgram({ id, thumbnail, page, preview, ...card }: ProgramCard): Promise<boolean> {
    const answer = await sdk?.shareMiniProgram({
      ...card,
      userName: id,
      miniProgramType: preview ? 1 : 0,
      thumbImageUrl: thumbnail,
      webpageUrl: page,
    });
    return answer?.errCode === 0;
  },

  /** Sends a picture to a chat; true once it was sent. */
  async sharePicture(imageUrl: string): Promise<boolean> {
    const answer = await sdk?.shareImage({ imageUrl, scene: 0 });
    return answer?.errCode === 0;
  },
};
