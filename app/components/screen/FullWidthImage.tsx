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

interface Props {
  /** Or what gives the address: a picture that is made first. */
  url: string | (() => Promise<string>);
}

/** One picture as wide as the page, however long it gets. */
export const FullWidthImage = ({ url }: Props) => (
  <Detail<{ uri: string; aspectRatio: number }>
    key={typeof url === 'string' ? url : undefined}
    getData={async () => {
      const uri = typeof url === 'string' ? url : await url();
      return { uri, aspectRatio: await shapeOf(uri) };
    }}
    render={({ uri, aspectRatio }) => (
      <ScrollView style={s.uf1}>
        <Image source={{ uri }} style={[s.w100, { aspectRatio }]} />
      </ScrollView>
    )}
  />
);
