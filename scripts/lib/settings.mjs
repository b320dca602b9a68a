import { existsSync, readFileSync } from 'node:fs';
import { parseEnv } from 'node:util';

/**
 * Adds the settings in ".env" files to the environment, unless they are set there. Expo could read these
 * files itself, but would replace "$…" in a value by another setting.
 */
export function loadSettings(mode) {
  const files = [`.env.${mode}.local`, '.env.local', `.env.${mode}`, '.env'].filter(existsSync);
  const settings = files.flatMap(file => Object.entries(parseEnv(readFileSync(file, 'utf8'))));
  for (const [name, value] of settings) process.env[name] ??= value.replaceAll('\\$', '$');
}
