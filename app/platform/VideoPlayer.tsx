import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface VideoPlayerProps {
  address: string;
  /** Start position in seconds. */
  from?: number;
  playing: boolean;
  muted: boolean;
  /** Called while the video plays, with its position and length in seconds. */
  onTime?: (position: number, length: number) => void;
  onEnd?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Plays a video within the page, without controls. */
export function VideoPlayer(props: VideoPlayerProps) {
  const { address, from = 0, playing, muted, style } = props;
  const latest = useRef(props);
  latest.current = props;
  const player = useVideoPlayer(address, created => {
    created.timeUpdateEventInterval = 0.5;
    created.currentTime = from;
  });

  useEffect(() => {
    const time = player.addListener('timeUpdate', ({ currentTime }) =>
      latest.current.onTime?.(currentTime, player.duration),
    );
    const end = player.addListener('playToEnd', () => latest.current.onEnd?.());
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
      // Keeps the background visible until the first frame appears.
      surfaceType="textureView"
    />
  );
}
