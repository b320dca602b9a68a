import { MainApiClient as api, ask, raw } from '../../../api';
import { shareToWechat, Toast } from '../../../ComponentLibrary';
import { unseenOptions } from '../../../core/backEnd';
import { HostConfig } from '../../../core/HostConfig';
import { ShownError } from '../../../core/ShownError';
import { settings } from '../../../core/settings';
import { session } from '../../../core/store';
import { wechat } from '../../../platform/wechat';
import { saveFile, uploadFile } from './media';

interface ShareRequest {
  /** 1: a page of a mini program, otherwise one of the web. */
  type?: unknown;
  data?: {
    title?: string;
    desc?: string;
    thumImage?: string;
    hdImageData?: string;
    username?: string;
    path?: string;
    type?: number;
    webUrl?: string;
    url?: string;
    /** 1: to a chat, otherwise to the moments. */
    channel?: unknown;
  };
}

const isOne = (value: unknown) => Number(value) === 1;

async function share({ type, data: asked }: ShareRequest) {
  const data = asked ?? {};
  const { thumbnail: usual } = settings.cloudShop;
  const title = data.title || '这是标题';
  const thumbnail = data.thumImage || usual;
  const program = () =>
    wechat.shareProgram({
      id: data.username ?? '',
      path: data.path ?? '',
      version: data.type ?? 0,
      title,
      description: data.desc,
      thumbnail,
      picture: data.hdImageData,
      page: data.webUrl || usual,
      scene: 0,
    });
  const page = () =>
    wechat.sharePage({
      title,
      description: data.desc || '描述',
      thumbnail,
      page: data.url || usual,
      scene: isOne(data.channel) ? 0 : 1,
    });
  await shareToWechat(isOne(type) ? program : page).catch(error => {
    // If the user cancels, nothing is shown.
    if (error instanceof ShownError) Toast.fail(error.message);
  });
}

/** The codes of the dealer's stores, as the shop's site wants them. */
async function storeCodes(): Promise<string> {
  const fields = { custId: session().customer?.id, page: 1, pageSize: 999 };
  const { code, list } = await ask(api.fast_user_custShopInfo_pagend_POST, fields, {
    ...raw,
    options: unseenOptions,
  });
  const stores: { kdvCode: string }[] = (code === 0 && list) || [];
  return stores.map(({ kdvCode }) => kdvCode).join();
}

/** What a page asks for, and what it says of it; nothing for what can't be read. */
function read(text: string): { type?: string; request?: object } {
  try {
    const { type, data } = JSON.parse(text);
    return { type, request: Object(data && JSON.parse(data)) };
  } catch {
    return {};
  }
}

/**
 * What the shop's site can ask of the app, each by a function that the app gives it. What comes of
 * it reaches the site through a function of its own, "…Callback".
 */
export function bridgeOf(leave: () => void) {
  let store = '';
  const learnStores = async () => {
    store = await storeCodes().catch(() => store);
  };

  const calls: Record<string, (request: object) => unknown> = {
    async getInitData({ id }: { id?: unknown }) {
      await learnStores();
      const { account } = session();
      return {
        id,
        userId: account?.account,
        nickname: account?.userName,
        avatar: settings.cloudShop.avatar,
        brandCode: 'arvrqvz',
        terminalType: 'mb',
        source: '1',
        store: store || undefined,
      };
    },
    exit: leave,
    uploadFile,
    share,
    saveFile,
  };

  const functions = `for (const type of ${JSON.stringify(Object.keys(calls))})
    window[type] = data => window.ReactNativeWebView.postMessage(JSON.stringify({ type, data }));`;

  return {
    learnStores,
    origin: HostConfig.cloudShop,
    before: functions,
    // Android may give them to the page that is being left.
    script: functions,
    async onMessage(text: string, run: (script: string) => void) {
      const { type = '', request = {} } = read(text);
      const answer = Object.hasOwn(calls, type) && (await calls[type]?.(request));
      const callback = `window.${type}Callback`;
      if (answer) run(`${callback} && ${callback}(${JSON.stringify(answer)});`);
    },
  };
}
