import { useInFront } from '../core/inFront';
import { VideoPlayer, type VideoPlayerProps } from '../platform/VideoPlayer';

/** A video in a page. It pauses while another page is in front. */
export const PageVideo = ({ playing, ...video }: VideoPlayerProps) => (
  <VideoPlayer {...video} playing={useInFront() && playing} />
);
