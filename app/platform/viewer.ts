import { File, Paths } from 'expo-file-system';
import { startActivityAsync } from 'expo-intent-launcher';
import { shareAsync } from 'expo-sharing';

const grantReadPermission = 1;

/** Android derives the type from the extension, but only if the file name has no special characters. */
const mimeTypeOf = (uri: string) => new File(Paths.cache, `any${Paths.extname(uri)}`).type;

/** Opens a local document in an app for its type. */
export const viewer = {
  async open(uri: string, _name: string): Promise<void> {
    const { contentUri: data } = new File(uri);
    const view = { data, type: mimeTypeOf(uri), flags: grantReadPermission };
    // Without such an app, the user can share the document instead.
    await startActivityAsync('android.intent.action.VIEW', view).catch(() => shareAsync(uri));
  },
};
