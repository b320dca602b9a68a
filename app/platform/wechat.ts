import { File } from 'expo-file-system';
import { requireOptionalNativeModule } from 'expo-modules-core';
import { Image, Platform } from 'react-native';
import { onAppState, onReturn } from './appState';
import { toJpeg } from './toJpeg';
import { download } from './transfer';

/** A link to a web page, shown as a card. */
interface PageCard {
  page: string;
  title: string;
  description: string;
  thumbnail: string;
  /** 0: chat, 1: moments. */
  scene: number;
}

/** A link to a page of a mini program; those who can't open it see the web page `page`. */
interface ProgramCard extends Omit<PageCard, 'description'> {
  id: string;
  path: string;
  description?: string;
  /** A larger picture, used instead of `thumbnail`. */
  picture?: string;
  /** 0: release, 1: development version, 2: preview. */
  version: number;
}

/** The functions of `modules/wechat`. There, `program` is the mini program's id, and `thumbnail` is Base64. */
interface Native {
  register(id: string, universalLink: string): Promise<boolean>;
  isInstalled(): Promise<boolean>;
  openProgram(id: string, path: string, version: number): Promise<boolean>;
  /** Null if WeChat didn't open. */
  send(card: Record<string, string | number>): Promise<boolean | null>;
}

const notOpened = '打开微信失败';

const native = requireOptionalNativeModule<Native>('Wechat');

/** The scaled-down picture as Base64; empty if that fails, so that the card is sent without it. */
async function smallPicture(address: string, longestSide: number): Promise<string> {
  try {
    const uri = await download(address, `${Date.now()}.jpg`);
    const { base64 } = await toJpeg(uri, await Image.getSize(uri), { longestSide, base64: true });
    return base64 ?? '';
  } catch {
    return '';
  }
}

/**
 * Resolves to false if the user switches back to the app without WeChat's button: then there is no answer.
 * Waits for a second, because an iPhone's first share switches to the app for a moment by itself.
 */
function orReturned<T>(result: Promise<T>): Promise<T | false> {
  const unsubscribers: (() => void)[] = [];
  const returned = new Promise<false>(resolve => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    unsubscribers.push(
      onAppState(state => state === 'background' && clearTimeout(timer)),
      onReturn(() => {
        timer = setTimeout(resolve, 1000, false);
      }),
    );
  });
  return Promise.race([result, returned]).finally(() => {
    for (const unsubscribe of unsubscribers) unsubscribe();
  });
}

async function send(card: Parameters<Native['send']>[0]): Promise<boolean> {
  if (!native) return false;
  const wasSent = await orReturned(native.send(card));
  if (wasSent === null) throw new Error(notOpened);
  return wasSent;
}

export const wechat = {
  /** Must be called before the other functions. */
  register: async (id: string, universalLink: string) =>
    (await native?.register(id, universalLink)) ?? false,

  async openProgram(id: string, path: string, preview: boolean) {
    if (!native) throw new Error('请在手机App中打开');
    if (await native.openProgram(id, path, preview ? 2 : 0)) return;
    throw new Error((await native.isInstalled()) ? notOpened : '请先安装微信');
  },

  isInstalled: async () => (await native?.isInstalled()) ?? false,

  /** Resolves to true if the card was sent. */
  async shareProgram({ id, picture, description = '', ...card }: ProgramCard): Promise<boolean> {
    const thumbnail = await smallPicture(picture || card.thumbnail, 400);
    return send({ ...card, description, program: id, thumbnail });
  },

  /** Resolves to true if the card was sent. */
  sharePage: async ({ thumbnail, ...card }: PageCard): Promise<boolean> =>
    send({ ...card, thumbnail: await smallPicture(thumbnail, 120) }),

  /** Sends a picture to a chat; resolves to true if it was sent. */
  async sharePicture(address: string): Promise<boolean> {
    const uri = await download(address, `${Date.now()}.png`);
    // On Android, other apps can't read a file by its path.
    return send({ picture: Platform.OS === 'android' ? new File(uri).contentUri : uri, scene: 0 });
  },
};
