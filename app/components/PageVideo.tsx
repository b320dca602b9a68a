import { useInFront } from '../core/inFront';
import { VideoPlayer, type VideoPlayerProps } from '../platform/VideoPlayer';

/** A video within a page. Under another page it pauses, and then goes on. */
export const PageVideo = ({ playing, ...video }: VideoPlayerProps) => (
  <VideoPlayer {...video} playing={useInFront() && playing} />
);
