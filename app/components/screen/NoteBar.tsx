import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';

/** Over the whole width of a page, above what it is about: what the user must know of it. */
export const NoteBar = ({ children }: { children: string }) => (
  <Text style={[s.plr(12), s.ptb(8), s.fSize(13), s.color('#B06D1F'), s.bgColor('#FFF7E8')]}>
    {children}
  </Text>
);
