import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Image } from '../../core/controls/Image';
import { palette } from '../../core/palette';
import { showImages } from '../../core/popups/dialogs';

export const thumbnail = [s.w(78), s.h(78), s.radiusA(6), s.bgColor(palette.line)];

interface Props {
  /** All that are shown together. */
  urls: string[];
  /** Which of them it is. */
  index: number;
  size?: number;
}

export const Thumbnail = ({ urls, index, size = 78 }: Props) => (
  <Button accessibilityLabel="查看图片" onPress={() => void showImages(urls, index)}>
    <Image source={{ uri: urls[index] }} style={[thumbnail, s.w(size), s.h(size)]} />
  </Button>
);

/** Small pictures; a tap opens them all, beginning with the one that was tapped. */
export const Pictures = ({ urls }: Pick<Props, 'urls'>) =>
  urls.length > 0 && (
    <View style={[s.udr, s.uWrap, s.mt(8), { gap: 8 }]}>
      {urls.map((url, at) => (
        <Thumbnail key={`${at} ${url}`} urls={urls} index={at} />
      ))}
    </View>
  );
