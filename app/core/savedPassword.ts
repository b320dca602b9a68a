import { credentials } from '../platform/credentials';

const key = 'savedPassword';

/** The encrypted password of the last password sign-in, for the silent ones. */
export const savedPassword = {
  read: () => credentials.read(key).catch(() => null),
  write: (password: string) => credentials.write(key, password),
  remove: () => credentials.remove(key).catch(() => {}),
};
