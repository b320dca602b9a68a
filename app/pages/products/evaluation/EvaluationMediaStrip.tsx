/*
 * Lays out the media of an evaluation in wrapping rows. Pictures become thumbnails that know all
 * the pictures of the strip, videos become a frame with a play button that opens a separate page.
 */
import { View } from 'react-native';
import { Button, IconSvg, NavigationService, AtomicStyles as s } from '../../../ComponentLibrary';
import { Thumbnail, thumbnail } from '../../../components/screen/Pictures';
import { VideoFrame } from '../../../platform/VideoFrame';
import { type EvaluationAttachment, isPicture } from './media';

/**
 * The frame is positioned absolutely to fill the tile, so the button is centred over it.
 */
const Video = ({ url }: { url: string }) => (
  <View style={[thumbnail, s.uof, s.uac, s.ujc]}>
    <VideoFrame address={url} style={[s.upa, s.top(0), s.left(0), s.w100, s.h100]} />
    <Button
      accessibilityLabel="播放视频"
      onPress={() => NavigationService.navigate('PlayVideo', { url })}
      style={[s.w(44), s.h(44), s.uac, s.ujc]}
    >
      <IconSvg type="sslc_start" width={24} height={24} newfill="#fff" />
    </Button>
  </View>
);

export function EvaluationMediaStrip({ attachments }: { attachments: EvaluationAttachment[] }) {
  if (!attachments.length) return null;
  // Pictures only, so that a thumbnail's index counts no videos: for picture a, video v, picture
  // b, the index of b is 1.
  const urls = attachments.filter(isPicture).map(({ url }) => url);
  return (
    <View style={[s.udr, s.uWrap, s.mt(8), { gap: 8 }]}>
      {attachments.map(attachment =>
        isPicture(attachment) ? (
          <Thumbnail key={attachment.url} urls={urls} index={urls.indexOf(attachment.url)} />
        ) : (
          <Video key={attachment.url} url={attachment.url} />
        ),
      )}
    </View>
  );
}
