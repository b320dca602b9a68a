import { File } from 'expo-file-system';
import { startActivityAsync } from 'expo-intent-launcher';
import { shareAsync } from 'expo-sharing';
import { Platform } from 'react-native';

const mayRead = 1;

/** Shows a document of this device in the phone's own viewer. */
export const viewer = {
  async open(uri: string, _name: string): Promise<void> {
    if (Platform.OS !== 'android') return shareAsync(uri);
    const { contentUri: data, type } = new File(uri);
    const view = { data, type, flags: mayRead };
    // Without an app that shows this kind, the user may at least send it to where one is.
    await startActivityAsync('android.intent.action.VIEW', view).catch(() => shareAsync(uri));
  },
};
