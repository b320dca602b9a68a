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
    miniProgramType: number;
    path: string;
    title: string;
    description?: string;
    thumbImageUrl: string;
    hdImageUrl?: string;
    webpageUrl: string;
    scene: number;
  }): Promise<{ errCode: number }>;
  shareWebpage(page: {
    title: string;
    description: string;
    thumbImageUrl: string;
    webpageUrl: string;
    scene: number;
  }): Promise<{ errCode: number }>;
  shareImage(picture: { imageUrl: string; scene: number }): Promise<{ errCode: number }>;
}

/** A page of the web, as it is sent to people. */
interface PageCard {
  page: string;
  title: string;
  description: string;
  thumbnail: string;
  /** 0: a chat, 1: the moments. */
  scene: number;
}

/** A page of a mini program; `page` is for those who can't open it. */
interface ProgramCard extends Omit<PageCard, 'description'> {
  id: string;
  path: string;
  description?: string;
  /** A larger picture than the thumbnail. */
  picture?: string;
  /** 0: its release, 1: the developers' version, 2: its preview. */
  version: number;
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
  async shareProgram({ id, thumbnail, picture, page, version, ...card }: ProgramCard) {
    const answer = await sdk?.shareMiniProgram({
      ...card,
      userName: id,
      miniProgramType: version,
      thumbImageUrl: thumbnail,
      hdImageUrl: picture,
      webpageUrl: page,
    });
    return answer?.errCode === 0;
  },

  /** The same for a page of the web. */
  async sharePage({ thumbnail, page, ...card }: PageCard) {
    const answer = await sdk?.shareWebpage({
      ...card,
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
