import { MainApiClient as api, ask, raw } from '../../../api';
import { shareToWechat, Toast } from '../../../ComponentLibrary';
import { backgroundOptions } from '../../../core/backEnd';
import { HostConfig } from '../../../core/HostConfig';
import { ShownError } from '../../../core/ShownError';
import { settings } from '../../../core/settings';
import { session } from '../../../core/store';
import { wechat } from '../../../platform/wechat';
import { saveFile, uploadFile } from './media';

interface ShareRequest {
  /** 1: a page of a mini program, otherwise a web page. */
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

async function share({ type, data: requestData }: ShareRequest) {
  const data = requestData ?? {};
  const { thumbnail: fallbackUrl } = settings.cloudShop;
  const title = data.title || '这是标题';
  const thumbnail = data.thumImage || fallbackUrl;
  const shareProgram = () =>
    wechat.shareProgram({
      id: data.username ?? '',
      path: data.path ?? '',
      version: data.type ?? 0,
      title,
      description: data.desc,
      thumbnail,
      picture: data.hdImageData,
      page: data.webUrl || fallbackUrl,
      scene: 0,
    });
  const sharePage = () =>
    wechat.sharePage({
      title,
      description: data.desc || '描述',
      thumbnail,
      page: data.url || fallbackUrl,
      scene: isOne(data.channel) ? 0 : 1,
    });
  await shareToWechat(isOne(type) ? shareProgram : sharePage).catch(error => {
    // If the user cancels, nothing is shown.
    if (error instanceof ShownError) Toast.fail(error.message);
  });
}

/** The codes of the dealer's stores, separated by commas. */
async function loadStoreCodes(): Promise<string> {
  const fields = { custId: session().customer?.id, page: 1, pageSize: 999 };
  const { code, list } = await ask(api.fast_user_custShopInfo_pagend_POST, fields, {
    ...raw,
    options: backgroundOptions,
  });
  const stores: { kdvCode: string }[] = (code === 0 && list) || [];
  return stores.map(({ kdvCode }) => kdvCode).join();
}

/** Reads a message of the site. Returns an empty object if it's invalid. */
function parseMessage(text: string): { type?: string; request?: object } {
  try {
    const { type, data } = JSON.parse(text);
    return { type, request: Object(data && JSON.parse(data)) };
  } catch {
    return {};
  }
}

/**
 * Gives the shop's site functions to call the app. The site receives the result in a function of its own,
 * which has the same name and "Callback".
 */
export function createBridge(leave: () => void) {
  let storeCodes = '';
  const updateStores = async () => {
    storeCodes = await loadStoreCodes().catch(() => storeCodes);
  };

  const handlers: Record<string, (request: object) => unknown> = {
    async getInitData({ id }: { id?: unknown }) {
      await updateStores();
      const { account } = session();
      return {
        id,
        userId: account?.account,
        nickname: account?.userName,
        avatar: settings.cloudShop.avatar,
        brandCode: 'arvrqvz',
        terminalType: 'mb',
        source: '1',
        store: storeCodes || undefined,
      };
    },
    exit: leave,
    uploadFile,
    share,
    saveFile,
  };

  const injectedScript = `for (const type of ${JSON.stringify(Object.keys(handlers))})
    window[type] = data => window.ReactNativeWebView.postMessage(JSON.stringify({ type, data }));`;

  return {
    updateStores,
    origin: HostConfig.cloudShop,
    before: injectedScript,
    // Injected again, because Android may have injected `before` into the former page.
    script: injectedScript,
    async onMessage(text: string, run: (script: string) => void) {
      const { type = '', request = {} } = parseMessage(text);
      const answer = Object.hasOwn(handlers, type) && (await handlers[type]?.(request));
      const callback = `window.${type}Callback`;
      if (answer) run(`${callback} && ${callback}(${JSON.stringify(answer)});`);
    },
  };
}
