import axios from 'axios';
import { setUserInfo } from '../app/core/store';
import { createStandin, type Standin } from '../server/standin';
import { sessionFor } from './session';

type Seed = Parameters<typeof createStandin>[0];

const { adapter, env } = axios.defaults;

/** From here to the end of the test, every request is answered by a back end of its own. */
export function backend(seed?: Seed): Standin {
  const standin = createStandin(seed);
  const answer = (input: RequestInfo | URL, init?: RequestInit) => {
    const request = new Request(input, init);
    const givenUp = new Promise<never>((_, reject) => {
      request.signal.addEventListener('abort', () => reject(request.signal.reason));
    });
    return Promise.race([standin.fetch(request), givenUp]);
  };
  Object.assign(axios.defaults, { adapter: 'fetch', env: { ...env, fetch: answer } });
  return standin;
}

/** Fills the store as a sign-in does, so that a screen can be drawn at once. */
export async function signIn(standin: Standin, account?: string) {
  setUserInfo(await sessionFor(standin, account));
}

afterEach(() => {
  Object.assign(axios.defaults, { adapter, env });
});
