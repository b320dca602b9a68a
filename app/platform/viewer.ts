import { File, Paths } from 'expo-file-system';
import { startActivityAsync } from 'expo-intent-launcher';
import { shareAsync } from 'expo-sharing';

const mayRead = 1;

/** The system knows a kind by its ending, but looks only at names in plain letters. */
const kindOf = (uri: string) => new File(Paths.cache, `any${Paths.extname(uri)}`).type;

/** Shows a document of this device in an app that knows its kind. */
export const viewer = {
  async open(uri: string, _name: string): Promise<void> {
    const { contentUri: data } = new File(uri);
    const view = { data, type: kindOf(uri), flags: mayRead };
    // Without such an app, the user may at least send it to where one is.
    await startActivityAsync('android.intent.action.VIEW', view).catch(() => shareAsync(uri));
  },
};
