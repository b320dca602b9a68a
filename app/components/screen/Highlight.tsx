import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';

/** Splits a text at its matches. Every second part is a match. */
export function splitAtMatches(text: string, searchText: string): string[] {
  const parts: string[] = [];
  let end = 0;
  for (;;) {
    const start = searchText ? text.toLowerCase().indexOf(searchText.toLowerCase(), end) : -1;
    if (start < 0) return [...parts, text.slice(end)];
    parts.push(text.slice(end, start), text.slice(start, start + searchText.length));
    end = start + searchText.length;
  }
}

export const Highlight = ({ text, searchText }: { text?: string | null; searchText: string }) =>
  splitAtMatches(text ?? '', searchText).map((part, index) => (
    <Text key={index} style={index % 2 > 0 && [s.color(palette.accent), s.fWeight('600')]}>
      {part}
    </Text>
  ));
