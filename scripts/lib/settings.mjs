import { existsSync, readFileSync } from 'node:fs';
import { parseEnv } from 'node:util';

/**
 * Adds the settings of the ".env" files to the environment, which wins over them. The toolkit could read
 * these files, too, but takes "$…" in a value for the name of another setting.
 */
export function loadSettings(mode) {
  const files = [`.env.${mode}.local`, '.env.local', `.env.${mode}`, '.env'].filter(existsSync);
  const settings = files.flatMap(file => Object.entries(parseEnv(readFileSync(file, 'utf8'))));
  for (const [name, value] of settings) process.env[name] ??= value.replaceAll('\\$', '$');
}
