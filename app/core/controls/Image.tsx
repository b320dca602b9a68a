import { useState } from 'react';
import { type ImageProps, type ImageSourcePropType, Image as PlatformImage } from 'react-native';

type Source = ImageSourcePropType | { default: ImageSourcePropType };

interface Props extends Omit<ImageProps, 'source'> {
  source: Source;
  /** Shown once `source` has failed, and from then on. */
  errSource?: Source;
}

const picture = (source: Source) =>
  source && typeof source === 'object' && 'default' in source ? source.default : source;

export function Image({ source, errSource, ...props }: Props) {
  const [failed, setFailed] = useState(false);
  return (
    <PlatformImage
      // Android otherwise keeps the whole picture in memory, however small it is shown.
      resizeMethod="resize"
      onError={() => setFailed(true)}
      {...props}
      source={picture((failed && errSource) || source)}
    />
  );
}
