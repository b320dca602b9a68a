import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface VideoPlayerProps {
  address: string;
  /** Where it begins, in seconds. */
  from?: number;
  playing: boolean;
  muted: boolean;
  /** Position and length in seconds, as it plays. */
  onTime?: (position: number, length: number) => void;
  onEnd?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A video within the page, without controls of its own. */
export function VideoPlayer(props: VideoPlayerProps) {
  const { address, from = 0, playing, muted, style } = props;
  const now = useRef(props);
  now.current = props;
  const player = useVideoPlayer(address, made => {
    made.timeUpdateEventInterval = 0.5;
    made.currentTime = from;
  });

  useEffect(() => {
    const time = player.addListener('timeUpdate', ({ currentTime }) =>
      now.current.onTime?.(currentTime, player.duration),
    );
    const end = player.addListener('playToEnd', () => now.current.onEnd?.());
    return () => {
      time.remove();
      end.remove();
    };
  }, [player]);
  useEffect(() => {
    player.muted = muted;
    if (playing) player.play();
    else player.pause();
  }, [player, playing, muted]);

  return (
    <VideoView
      player={player}
      style={style}
      contentFit="contain"
      nativeControls={false}
      // The view below stays visible until the video has a picture.
      surfaceType="textureView"
    />
  );
}
