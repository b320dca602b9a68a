import { useVideoPlayer, VideoView } from 'expo-video';
import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

interface Props {
  address: string;
  style?: StyleProp<ViewStyle>;
}

/** Shows a video's first frame once it is loaded, without playing the video. */
export function VideoFrame({ address, style }: Props) {
  const player = useVideoPlayer(address);
  const [isLoaded, setIsLoaded] = useState(false);
  return (
    <VideoView
      player={player}
      style={[style, !isLoaded && { opacity: 0 }]}
      contentFit="cover"
      nativeControls={false}
      // The default surface ignores the opacity.
      surfaceType="textureView"
      onFirstFrameRender={() => setIsLoaded(true)}
    />
  );
}
