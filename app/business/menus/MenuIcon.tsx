import { AtomicStyles as s } from '../../core/AtomicStyles';
import { IconSvg } from '../../core/controls/IconSvg';
import { Image } from '../../core/controls/Image';

interface Props {
  iconUrl?: string;
  /** A built-in icon, for entries without a picture of their own. */
  menuCode?: string;
  size: number;
}

/** What the back end gives a menu entry to be known by. */
export const MenuIcon = ({ iconUrl, menuCode = '', size }: Props) => {
  const room = s.w(size).width as number;
  if (iconUrl) return <Image source={{ uri: iconUrl }} style={[s.w(size), s.h(size)]} />;
  return <IconSvg type={menuCode} width={room} height={room} />;
};
