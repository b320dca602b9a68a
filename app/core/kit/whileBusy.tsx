import { StyleSheet, View } from 'react-native';
import { layers } from './layers';
import { ToastMessage } from './Toast';
import { useDismissal } from './useDismissal';
import { useReading } from './useReading';

function Cover({ text }: { text: string }) {
  const cover = useDismissal(undefined, true);
  const reading = useReading(cover, undefined, true);
  return (
    <View
      {...reading}
      ref={cover}
      accessible
      aria-busy
      aria-label="请稍候"
      style={StyleSheet.absoluteFill}
    >
      <ToastMessage text={text} busy mask />
    </View>
  );
}

/**
 * Covers the app with a spinner while `work` runs, so that nothing can be pressed. Messages don't replace
 * it, and the back key does nothing. For longer work, `text` says what is going on.
 */
export async function whileBusy<T>(work: Promise<T>, text = ''): Promise<T> {
  const cover = layers.add(<Cover text={text} />, 'cover');
  try {
    return await work;
  } finally {
    layers.remove(cover);
  }
}
