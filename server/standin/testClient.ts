import type { Standin } from './';
import type { Fields } from './kit';

/** Sends requests to the stand-in like the app of a signed-in user, and returns the parsed answers. */
export function clientOf(standin: Standin, account = 'demo') {
  const { ssoLoginToken } = standin.signIn(account);
  const headers = { account, ssologintoken: ssoLoginToken };

  async function send(path: string, init: RequestInit = {}) {
    const request = new Request(`http://portal${path}`, {
      ...init,
      headers: { ...headers, ...init.headers },
    });
    // A body can be read once, so it is read as text and then parsed; pages and other answers that
    // are not JSON come back as that text.
    const text = await (await standin.fetch(request)).text();
    try {
      return JSON.parse(text);
    } catch {
      return text;
    }
  }
  const json = (path: string, fields: Fields) =>
    send(path, {
      method: 'POST',
      body: JSON.stringify(fields),
      headers: { 'content-type': 'application/json' },
    });
  return {
    get: (path: string, fields: Fields = {}) =>
      send(`/kdvapi${path}?${new URLSearchParams(fields)}`),
    post: (path: string, fields: Fields = {}) => json(`/kdvapi${path}`, fields),
    // These answers are JSON inside a JSON string, so send removes the outer layer and this parse
    // the inner one.
    dms: async (method: string, fields: Fields = {}) =>
      JSON.parse(await json(`/dmsapi/wechatEntrance/entrance.do?method=${method}`, fields)),
  };
}
