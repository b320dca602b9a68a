import axios from 'axios';
import { setUserInfo } from '../app/core/store';
import { createStandin, type Standin } from '../server/standin';
import { sessionFor } from './session';

type Seed = Parameters<typeof createStandin>[0];

const { adapter, env } = axios.defaults;

/** Starts a new stand-in back end, which answers all requests until the end of the test. */
export function backend(seed?: Seed): Standin {
  const standin = createStandin(seed);
  const respond = (input: RequestInfo | URL, init?: RequestInit) => {
    const request = new Request(input, init);
    const aborted = new Promise<never>((_, reject) => {
      request.signal.addEventListener('abort', () => reject(request.signal.reason));
    });
    return Promise.race([standin.fetch(request), aborted]);
  };
  Object.assign(axios.defaults, { adapter: 'fetch', env: { ...env, fetch: respond } });
  return standin;
}

/** Signs in without the sign-in page. */
export async function signIn(standin: Standin, account?: string) {
  setUserInfo(await sessionFor(standin, account));
}

afterEach(() => {
  Object.assign(axios.defaults, { adapter, env });
});
