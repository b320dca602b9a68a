import { Card, type Fact, Facts, useFold } from '../../../ComponentLibrary';

interface Props {
  rows: Fact[];
  /** So many stay in sight when the card is folded. */
  always: number;
}

/** One of several long records on a card of its own. */
export function FoldingFacts({ rows, always }: Props) {
  const { shown, fold } = useFold(rows, always, { open: true });
  return (
    <Card>
      <Facts rows={shown} />
      {fold}
    </Card>
  );
}
