import { getStringAsync, setStringAsync } from 'expo-clipboard';

export const clipboard = {
  read: (): Promise<string> => getStringAsync(),
  write: (text: string): Promise<boolean> => setStringAsync(text),
};
