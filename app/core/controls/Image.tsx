import { useState } from 'react';
import { type ImageProps, type ImageSourcePropType, Image as PlatformImage } from 'react-native';

type Source = ImageSourcePropType | { default: ImageSourcePropType };

interface Props extends Omit<ImageProps, 'source'> {
  source: Source;
  /** Shown after `source` has failed once, even if `source` changes. */
  errSource?: Source;
}

const unwrap = (source: Source) =>
  source && typeof source === 'object' && 'default' in source ? source.default : source;

export function Image({ source, errSource, ...props }: Props) {
  const [failed, setFailed] = useState(false);
  return (
    <PlatformImage
      // Android would otherwise keep the whole picture in memory, even for a small view.
      resizeMethod="resize"
      onError={() => setFailed(true)}
      {...props}
      source={unwrap((failed && errSource) || source)}
    />
  );
}
