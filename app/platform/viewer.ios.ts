import { viewDocument } from '@react-native-documents/viewer';
import { shareAsync } from 'expo-sharing';

export const viewer = {
  async open(uri: string, headerTitle: string): Promise<void> {
    // If the phone can't show the document, the user can share it instead.
    await viewDocument({ uri, headerTitle }).catch(() => shareAsync(uri));
  },
};
