import { Image as PlatformImage, ScrollView } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Image } from '../../core/controls/Image';
import { Detail } from '../../core/frames/Detail';

/** How many times as wide as high. */
const shapeOf = (url: string) =>
  new Promise<number>((resolve, reject) =>
    PlatformImage.getSize(
      url,
      (width, height) => resolve(width / height),
      () => reject(new Error('图片加载失败')),
    ),
  );

/** One picture as wide as the page, however long it gets. */
export const FullWidthImage = ({ url }: { url: string }) => (
  <Detail<number>
    key={url}
    getData={() => shapeOf(url)}
    render={aspectRatio => (
      <ScrollView style={s.uf1}>
        <Image source={{ uri: url }} style={[s.w100, { aspectRatio }]} />
      </ScrollView>
    )}
  />
);
