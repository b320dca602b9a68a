import { AppStorage } from '../../../core/AppStorage';

const key = 'historySearchText';
const maxEntries = 10;

/** Searches on this phone, the latest first. */
export async function readHistory(): Promise<string[]> {
  try {
    const storedSearches = JSON.parse((await AppStorage.getStore(key)) || '[]');
    return Array.isArray(storedSearches) ? storedSearches : [];
  } catch {
    return [];
  }
}

async function write(history: string[]) {
  await AppStorage.setStore(key, JSON.stringify(history));
  return history;
}

export const addToHistory = async (text: string) =>
  write([text, ...(await readHistory()).filter(other => other !== text)].slice(0, maxEntries));

export const clearHistory = () => write([]);
