import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import axios from 'axios';
import { settings } from './settings';
import { session } from './store';

/** The same for one login, and telling nothing of it. */
const visitor = (token: string) =>
  token ? bytesToHex(sha256(utf8ToBytes(token))).slice(0, 16) : '';

/** Tells the collector which page was opened. Nobody waits for it, and it may fail. */
export function reportPageView(name: string, params: Record<string, unknown>) {
  if (!settings.pageViewCollector) return;
  const { account, ssoLoginToken } = session();
  const report = {
    idsite: '26',
    terminalType: '3',
    url: settings.pageViewSite + name,
    action_name: params.title || name,
    _id: visitor(ssoLoginToken),
    pv_id: account?.account,
    uid: account?.account,
  };
  axios.get(settings.pageViewCollector, { params: report }).catch(() => {});
}
