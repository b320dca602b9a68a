import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { VideoPlayerProps } from './VideoPlayer';

const fill = { width: '100%', height: '100%', objectFit: 'contain' } as const;

export function VideoPlayer(props: VideoPlayerProps) {
  const { address, from = 0, playing, muted, onTime, onEnd, style } = props;
  const video = useRef<HTMLVideoElement>(null);
  useEffect(() => {
    // Browsers may refuse to play before the user has touched the page. They then show the first frame.
    if (playing) video.current?.play().catch(() => {});
    else video.current?.pause();
  }, [playing]);
  return (
    <View style={style}>
      <video
        ref={video}
        src={address}
        muted={muted}
        playsInline
        style={fill}
        onLoadedMetadata={({ currentTarget }) => {
          currentTarget.currentTime = from;
          onTime?.(from, currentTarget.duration);
        }}
        onTimeUpdate={({ currentTarget }) =>
          onTime?.(currentTarget.currentTime, currentTarget.duration)
        }
        onEnded={onEnd}
      />
    </View>
  );
}
