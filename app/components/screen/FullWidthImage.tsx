import { Image as PlatformImage, ScrollView } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Image } from '../../core/controls/Image';
import { Detail } from '../../core/frames/Detail';

const aspectRatioOf = (url: string) =>
  new Promise<number>((resolve, reject) =>
    PlatformImage.getSize(
      url,
      (width, height) => resolve(width / height),
      () => reject(new Error('图片加载失败')),
    ),
  );

interface Props {
  /** The address, or a function that creates the picture first. */
  url: string | (() => Promise<string>);
}

/** A picture as wide as the page, which scrolls if it is higher. */
export const FullWidthImage = ({ url }: Props) => (
  <Detail<{ uri: string; aspectRatio: number }>
    key={typeof url === 'string' ? url : undefined}
    getData={async () => {
      const uri = typeof url === 'string' ? url : await url();
      return { uri, aspectRatio: await aspectRatioOf(uri) };
    }}
    render={({ uri, aspectRatio }) => (
      <ScrollView style={s.uf1}>
        <Image source={{ uri }} style={[s.w100, { aspectRatio }]} />
      </ScrollView>
    )}
  />
);
