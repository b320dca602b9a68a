import { useVideoPlayer, VideoView } from 'expo-video';
import type { StyleProp, ViewStyle } from 'react-native';

interface Props {
  address: string;
  style?: StyleProp<ViewStyle>;
}

/** A video's first picture; it doesn't play. */
export function VideoFrame({ address, style }: Props) {
  const player = useVideoPlayer(address);
  return <VideoView player={player} style={style} contentFit="cover" nativeControls={false} />;
}
