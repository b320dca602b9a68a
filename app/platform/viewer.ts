import { File } from 'expo-file-system';
import { startActivityAsync } from 'expo-intent-launcher';
import { shareAsync } from 'expo-sharing';

const mayRead = 1;

/** Shows a document of this device in an app that knows its kind. */
export const viewer = {
  async open(uri: string, _name: string): Promise<void> {
    const { contentUri: data, type } = new File(uri);
    const view = { data, type, flags: mayRead };
    // Without such an app, the user may at least send it to where one is.
    await startActivityAsync('android.intent.action.VIEW', view).catch(() => shareAsync(uri));
  },
};
