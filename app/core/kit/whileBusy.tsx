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
 * Covers the app with a spinner for as long as something runs that nothing else may get between. No
 * message takes its place, and back doesn't lead out from under it. What takes longer says what it is.
 */
export async function whileBusy<T>(work: Promise<T>, text = ''): Promise<T> {
  const cover = layers.add(<Cover text={text} />, 'cover');
  try {
    return await work;
  } finally {
    layers.remove(cover);
  }
}
