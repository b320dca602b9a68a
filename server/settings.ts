/** The paths under which a browser reaches the back ends, and the setting with each address. */
export const roles = {
  kdvapi: 'KDVHOST',
  dmsapi: 'DMSHOST',
  rqkhost: 'RQKHOST',
  pwxhost: 'PWXHOST',
  coshost: 'COSHOST',
  shophost: 'SHOPHOST',
  mapapi: 'MAPHOST',
} as const;

export type Role = keyof typeof roles;
export type Addresses = Partial<Record<Role, string>>;
type Settings = Record<string, string | undefined>;

const environments = ['development', 'test', 'prepub', 'production'];

/** The address of each role; one without http:// is an error. */
function addressesIn(settings: Settings): Addresses {
  const set = Object.entries(roles).filter(([, setting]) => settings[setting]);
  return Object.fromEntries(
    set.map(([role, setting]) => {
      const address = settings[setting] ?? '';
      if (!/^https?:\/\//i.test(address) || !URL.canParse(address))
        throw new Error(`${setting} must be an address that begins with http:// or https://`);
      return [role, address];
    }),
  );
}

/** Checks the web server's settings; an error names the wrong one. */
export function settingsIn(settings: Settings, { mixed = false } = {}) {
  const { PORT = '', EXPO_PUBLIC_ENV: env = '', EXPO_PUBLIC_PASSWORD_KEY: key = '' } = settings;
  const port = Number(PORT || 3000);
  if (!Number.isInteger(port) || port < 0 || port > 65_535)
    throw new Error('PORT must be a number up to 65535');
  if (env && !environments.includes(env))
    throw new Error(`EXPO_PUBLIC_ENV must be one of ${environments.join(', ')}`);
  if (key && !/^[ -~]{16}$/.test(key))
    throw new Error('EXPO_PUBLIC_PASSWORD_KEY must have 16 letters, digits or signs');

  const addresses = addressesIn(settings);
  const missing = Object.entries(roles).flatMap(([role, setting]) =>
    addresses[role as Role] ? [] : [setting],
  );
  // Dealers would take the stand-in's data for real; its key is public, and no real back end has it.
  const needed = key ? missing : [...missing, 'EXPO_PUBLIC_PASSWORD_KEY'];
  if (env === 'production' && !mixed && needed.length)
    throw new Error(`With EXPO_PUBLIC_ENV=production these must be set: ${needed.join(', ')}`);
  return { port, addresses, missing };
}

/**
 * The settings from the environment; a wrong one ends the process.
 * `mixed`: the stand-in may answer beside real back ends, even in production.
 */
export function readSettings(how?: { mixed: boolean }) {
  try {
    return settingsIn(process.env, how);
  } catch (error) {
    console.error((error as Error).message);
    return process.exit(1);
  }
}
