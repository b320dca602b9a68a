import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';
import { Image } from '../../core/controls/Image';
import { NavigationService } from '../../core/NavigationService';
import { showImages } from '../../core/popups/dialogs';
import { VideoFrame } from '../../platform/VideoFrame';
import { type EvaluationAttachment, isPicture } from './media';

const thumbnail = [s.w(78), s.h(78), s.radiusA(6), s.bgColor('#E5E6EB')];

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

/** The pictures and videos of one evaluation, small. */
export function EvaluationMediaStrip({ attachments }: { attachments: EvaluationAttachment[] }) {
  if (!attachments.length) return null;
  const pictures = attachments.filter(isPicture);
  return (
    <View style={[s.udr, s.uWrap, s.mt(8), { gap: 8 }]}>
      {attachments.map(attachment =>
        isPicture(attachment) ? (
          <Button
            key={attachment.url}
            accessibilityLabel="查看图片"
            onPress={() => void showImages(pictures.map(({ url }) => url))}
          >
            <Image source={{ uri: attachment.url }} style={thumbnail} />
          </Button>
        ) : (
          <Video key={attachment.url} url={attachment.url} />
        ),
      )}
    </View>
  );
}
