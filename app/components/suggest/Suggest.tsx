import type { StyleProp, ViewStyle } from 'react-native';
import { SuggestPanel } from './SuggestPanel';
import { type SuggestionQuestion, useSuggestions } from './useSuggestions';

interface Props<Row> extends SuggestionQuestion<Row[]> {
  shown: boolean;
  /** The row's texts. The first one is larger, and is the one that a choice puts into the field. */
  lines: (row: Row) => (string | undefined)[];
  onPick: (row: Row) => unknown;
  style?: StyleProp<ViewStyle>;
}

/** Suggests rows for the text of a field. After a choice, the form fills the field and hides the panel. */
export function Suggest<Row>({ shown, lines, onPick, style, ...question }: Props<Row>) {
  const { answer, searching, rememberChoice: take } = useSuggestions(question, []);
  if (!shown) return null;
  return (
    <SuggestPanel
      rows={answer}
      searching={searching}
      lines={lines}
      style={style}
      onPick={row => {
        take(lines(row)[0] ?? '');
        return onPick(row);
      }}
    />
  );
}
