import { AtomicStyles as s } from '../../core/AtomicStyles';
import { IconSvg } from '../../core/controls/IconSvg';
import { Image } from '../../core/controls/Image';

interface Props {
  iconUrl?: string;
  /** Names the built-in icon for entries without an `iconUrl`. */
  menuCode?: string;
  size: number;
}

export const MenuIcon = ({ iconUrl, menuCode = '', size }: Props) => {
  const scaledSize = s.w(size).width as number;
  if (iconUrl) return <Image source={{ uri: iconUrl }} style={[s.w(size), s.h(size)]} />;
  return <IconSvg type={menuCode} width={scaledSize} height={scaledSize} />;
};
