import type { StyleProp, ViewStyle } from 'react-native';
import { SuggestPanel } from './SuggestPanel';
import { type SuggestionQuestion, useSuggestions } from './useSuggestions';

interface Props<Row> extends SuggestionQuestion<Row[]> {
  shown: boolean;
  /** The row's texts: the first one, which a pick writes into the field, stands large. */
  lines: (row: Row) => (string | undefined)[];
  onPick: (row: Row) => unknown;
  style?: StyleProp<ViewStyle>;
}

/** Offers what fits the text of a field. The form writes the pick into the field and hides it. */
export function Suggest<Row>({ shown, lines, onPick, style, ...question }: Props<Row>) {
  const { answer, searching, take } = useSuggestions(question, []);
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
