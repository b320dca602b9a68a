import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';

/** A text cut where the sought one stands in it: every second part is a match. */
export function splitAtMatches(text: string, sought: string): string[] {
  const parts: string[] = [];
  let from = 0;
  for (;;) {
    const at = sought ? text.toLowerCase().indexOf(sought.toLowerCase(), from) : -1;
    if (at < 0) return [...parts, text.slice(from)];
    parts.push(text.slice(from, at), text.slice(at, at + sought.length));
    from = at + sought.length;
  }
}

/** Inside a text: what was found by typing shows where it fits. */
export const Highlight = ({ text = '', searchText }: { text?: string; searchText: string }) =>
  splitAtMatches(text, searchText).map((part, place) => (
    <Text key={place} style={place % 2 > 0 && [s.color(palette.accent), s.fWeight('600')]}>
      {part}
    </Text>
  ));
