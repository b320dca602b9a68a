import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Image } from '../../core/controls/Image';
import { palette } from '../../core/palette';
import { showImages } from '../../core/popups/dialogs';

export const thumbnail = [s.w(78), s.h(78), s.radiusA(6), s.bgColor(palette.line)];

interface Props {
  /** All pictures, which a tap opens together. */
  urls: string[];
  index: number;
  size?: number;
}

export const Thumbnail = ({ urls, index, size = 78 }: Props) => (
  <Button accessibilityLabel="查看图片" onPress={() => void showImages(urls, index)}>
    <Image source={{ uri: urls[index] }} style={[thumbnail, s.w(size), s.h(size)]} />
  </Button>
);

/** Thumbnails. A tap opens all pictures, starting with the tapped one. */
export const Pictures = ({ urls }: Pick<Props, 'urls'>) =>
  urls.length > 0 && (
    <View style={[s.udr, s.uWrap, s.mt(8), { gap: 8 }]}>
      {urls.map((url, index) => (
        <Thumbnail key={`${index} ${url}`} urls={urls} index={index} />
      ))}
    </View>
  );
