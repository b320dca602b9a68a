import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { onInjected } from './inject';

/** Browsers can't scan codes; tests pass them in with `inject`. */
export function CodeCamera({ onCode }: { onCode: (code: string) => void }) {
  useEffect(() => onInjected('code', onCode), [onCode]);
  return <View style={[StyleSheet.absoluteFill, styles.dark]} />;
}

const styles = StyleSheet.create({ dark: { backgroundColor: '#2B3138' } });
