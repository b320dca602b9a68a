import { AppStorage } from '../../../core/AppStorage';

const key = 'historySearchText';
const most = 10;

/** What was searched for on this phone, the latest first. */
export async function readHistory(): Promise<string[]> {
  try {
    const kept = JSON.parse((await AppStorage.getStore(key)) || '[]');
    return Array.isArray(kept) ? kept : [];
  } catch {
    return [];
  }
}

async function write(history: string[]) {
  await AppStorage.setStore(key, JSON.stringify(history));
  return history;
}

export const remember = async (text: string) =>
  write([text, ...(await readHistory()).filter(other => other !== text)].slice(0, most));

export const forgetHistory = () => write([]);
