import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';

/** A notice over the whole width of a page. */
export const NoteBar = ({ children }: { children: string }) => (
  <Text style={[s.plr(12), s.ptb(8), s.fSize(13), s.color('#B06D1F'), s.bgColor('#FFF7E8')]}>
    {children}
  </Text>
);
