import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

interface Props {
  address: string;
  style?: StyleProp<ViewStyle>;
}

const cover = { width: '100%', height: '100%', objectFit: 'cover' } as const;

export function VideoFrame({ address, style }: Props) {
  const [isLoaded, setIsLoaded] = useState(false);
  return (
    <View style={[styles.frame, style, !isLoaded && styles.hidden]}>
      {/* Some browsers only show the first frame if the address has a start time. */}
      <video
        src={`${address}#t=0.001`}
        preload="metadata"
        muted
        playsInline
        style={cover}
        onLoadedData={() => setIsLoaded(true)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' }, hidden: { opacity: 0 } });
