import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

interface Props {
  address: string;
  style?: StyleProp<ViewStyle>;
}

const cover = { width: '100%', height: '100%', objectFit: 'cover' } as const;

export function VideoFrame({ address, style }: Props) {
  const [arrived, setArrived] = useState(false);
  return (
    <View style={[styles.frame, style, !arrived && styles.unseen]}>
      {/* Some browsers show no picture unless a start time is given. */}
      <video
        src={`${address}#t=0.001`}
        preload="metadata"
        muted
        playsInline
        style={cover}
        onLoadedData={() => setArrived(true)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' }, unseen: { opacity: 0 } });
