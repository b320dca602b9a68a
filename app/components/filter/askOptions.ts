import { DmsGatewayClient, MainApiClient } from '../../api';
import type { OptionsRequest } from './fields';

type Terms = Record<string, unknown>;

const main: Record<string, { send(terms: Terms): Promise<unknown> }> = MainApiClient;

const parse = (answer: unknown) => (typeof answer === 'string' ? JSON.parse(answer) : answer);

/** Loads a field's options from the back end that the field names. */
export async function askOptions({ type, url = '' }: OptionsRequest, terms: Terms) {
  if (type === 'dms') {
    return parse(await DmsGatewayClient.wechatEntrance_entrancedo_POST.send(terms));
  }
  const endpoint = main[url];
  if (!endpoint) throw new Error('加载失败');
  return endpoint.send(terms);
}
