import { credentials } from '../platform/credentials';

const key = 'savedPassword';

/** The encrypted password of the last password sign-in, for the silent ones. */
export const savedPassword = {
  read: () => credentials.read(key).catch(() => null),
  /** Where it can't be kept, that of an earlier sign-in doesn't stay either. */
  write: (password: string) => credentials.write(key, password).catch(savedPassword.remove),
  remove: () => credentials.remove(key).catch(() => {}),
};
