import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { iconNamed } from '../icons';
import { Drawing } from './Drawing';

const sizes = { xxs: 15, xs: 18, sm: 21, md: 22, lg: 36 };

interface Props {
  type: string;
  width?: number;
  height?: number;
  size?: keyof typeof sizes;
  style?: StyleProp<ViewStyle>;
  /** Replaces all colours of the icon or, with `replacedfill`, only that one. */
  newfill?: string;
  replacedfill?: string;
}

export const IconSvg = memo(function IconSvg(props: Props) {
  const { type, width, height, size, style, newfill, replacedfill } = props;
  const icon = iconNamed(type);
  if (!icon) return null;
  const preset = (size && sizes[size]) || sizes.md;
  const paths = icon.paths.map(({ d, fill }) => ({
    d,
    fill: newfill && (!replacedfill || replacedfill === fill) ? newfill : fill,
  }));
  return (
    <Drawing
      box={icon.box}
      width={width || preset}
      height={height || preset}
      style={style}
      paths={paths}
    />
  );
});
