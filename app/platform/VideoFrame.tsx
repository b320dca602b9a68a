import { useVideoPlayer, VideoView } from 'expo-video';
import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

interface Props {
  address: string;
  style?: StyleProp<ViewStyle>;
}

/** A video's first picture, hidden until it has loaded; the video doesn't play. */
export function VideoFrame({ address, style }: Props) {
  const player = useVideoPlayer(address);
  const [arrived, setArrived] = useState(false);
  return (
    <VideoView
      player={player}
      style={[style, !arrived && { opacity: 0 }]}
      contentFit="cover"
      nativeControls={false}
      // The other kind of surface can't be seen through.
      surfaceType="textureView"
      onFirstFrameRender={() => setArrived(true)}
    />
  );
}
