import { File } from 'expo-file-system';
import { requireOptionalNativeModule } from 'expo-modules-core';
import { Image, Platform } from 'react-native';
import { onAppState, onReturn } from './appState';
import { redraw } from './redraw';
import { download } from './transfer';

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

/** What "modules/wechat" offers: the program has its id there, and the thumbnail is in Base64. */
interface Native {
  register(id: string, universalLink: string): Promise<boolean>;
  isInstalled(): Promise<boolean>;
  openProgram(id: string, path: string, version: number): Promise<boolean>;
  /** Nothing when WeChat did not open. */
  send(card: Record<string, string | number>): Promise<boolean | null>;
}

const closed = '打开微信失败';

const native = requireOptionalNativeModule<Native>('Wechat');

/** A small picture; the card goes without one rather than not at all. */
async function small(address: string, longestSide: number): Promise<string> {
  try {
    const uri = await download(address, `${Date.now()}.jpg`);
    const { base64 } = await redraw(uri, await Image.getSize(uri), { longestSide, base64: true });
    return base64 ?? '';
  } catch {
    return '';
  }
}

/**
 * A user who returns from WeChat without its button brings no answer along. On an iPhone the first share
 * also switches back to the app for a moment, while the two apps connect.
 */
function unlessBack<T>(sent: Promise<T>): Promise<T | false> {
  const releases: (() => void)[] = [];
  const back = new Promise<false>(resolve => {
    let waiting: ReturnType<typeof setTimeout> | undefined;
    releases.push(
      onAppState(state => state === 'background' && clearTimeout(waiting)),
      onReturn(() => {
        waiting = setTimeout(resolve, 1000, false);
      }),
    );
  });
  return Promise.race([sent, back]).finally(() => {
    for (const release of releases) release();
  });
}

async function send(card: Parameters<Native['send']>[0]): Promise<boolean> {
  if (!native) return false;
  const sent = await unlessBack(native.send(card));
  if (sent === null) throw new Error(closed);
  return sent;
}

export const wechat = {
  /** Must come before anything else is asked of it. */
  register: async (id: string, universalLink: string) =>
    (await native?.register(id, universalLink)) ?? false,

  async openProgram(id: string, path: string, preview: boolean) {
    if (!native) throw new Error('请在手机App中打开');
    if (await native.openProgram(id, path, preview ? 2 : 0)) return;
    throw new Error((await native.isInstalled()) ? closed : '请先安装微信');
  },

  isInstalled: async () => (await native?.isInstalled()) ?? false,

  /** True once it was sent. */
  async shareProgram({ id, picture, description = '', ...card }: ProgramCard): Promise<boolean> {
    const thumbnail = await small(picture || card.thumbnail, 400);
    return send({ ...card, description, program: id, thumbnail });
  },

  /** The same for a page of the web. */
  sharePage: async ({ thumbnail, ...card }: PageCard): Promise<boolean> =>
    send({ ...card, thumbnail: await small(thumbnail, 120) }),

  /** Sends a picture to a chat; true once it was sent. */
  async sharePicture(address: string): Promise<boolean> {
    const uri = await download(address, `${Date.now()}.png`);
    // Android lets no other app read a file by its path.
    return send({ picture: Platform.OS === 'android' ? new File(uri).contentUri : uri, scene: 0 });
  },
};
