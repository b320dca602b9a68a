import { viewDocument } from '@react-native-documents/viewer';
import { shareAsync } from 'expo-sharing';

export const viewer = {
  async open(uri: string, headerTitle: string): Promise<void> {
    // What the phone can't show may at least be sent to where it can be seen.
    await viewDocument({ uri, headerTitle }).catch(() => shareAsync(uri));
  },
};
