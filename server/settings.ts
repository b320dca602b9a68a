/** The paths under which browsers reach the back ends, and the settings with their addresses. */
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

/** The address of each back end; throws if it doesn't begin with http:// or https://. */
function addressesIn(settings: Settings): Addresses {
  const configured = Object.entries(roles).filter(([, setting]) => settings[setting]);
  return Object.fromEntries(
    configured.map(([role, setting]) => {
      const address = settings[setting] ?? '';
      if (!/^https?:\/\//i.test(address) || !URL.canParse(address))
        throw new Error(`${setting} must be an address that begins with http:// or https://`);
      return [role, address];
    }),
  );
}

/** Checks the web server's settings; throws an error that names the wrong one. */
export function settingsIn(settings: Settings, { allowsStandin = false } = {}) {
  const { PORT = '', EXPO_PUBLIC_ENV: env = '', EXPO_PUBLIC_PASSWORD_KEY: key = '' } = settings;
  const port = Number(PORT || 3000);
  if (!Number.isInteger(port) || port < 0 || port > 65_535)
    throw new Error('PORT must be a number up to 65535');
  if (env && !environments.includes(env))
    throw new Error(`EXPO_PUBLIC_ENV must be one of ${environments.join(', ')}`);
  if (key && !/^[ -~]{16}$/.test(key))
    throw new Error('EXPO_PUBLIC_PASSWORD_KEY must have 16 letters, digits or signs');

  const addresses = addressesIn(settings);
  const missingSettings = Object.entries(roles).flatMap(([role, setting]) =>
    addresses[role as Role] ? [] : [setting],
  );
  // Dealers would think that the stand-in's data is real. The default key is public, and no real back end uses it.
  // The portal's web site has the privacy agreement, which everybody must accept.
  const appSettings = ['EXPO_PUBLIC_PASSWORD_KEY', 'EXPO_PUBLIC_PORTAL_SITE'];
  const required = [...missingSettings, ...appSettings.filter(name => !settings[name])];
  if (env === 'production' && !allowsStandin && required.length)
    throw new Error(`With EXPO_PUBLIC_ENV=production these must be set: ${required.join(', ')}`);
  return { port, addresses, missing: missingSettings };
}

/**
 * Reads the settings from the environment; a wrong one ends the process.
 * `allowsStandin`: the stand-in may answer for missing back ends, even in production.
 */
export function readSettings(options?: { allowsStandin: boolean }) {
  try {
    return settingsIn(process.env, options);
  } catch (error) {
    console.error((error as Error).message);
    return process.exit(1);
  }
}
