import { Card, type Fact, Facts, useFold } from '../../../ComponentLibrary';

interface Props {
  rows: Fact[];
  rowsWhenFolded: number;
}

/** A card for a long record, which can be folded to its first rows. */
export function FoldingFacts({ rows, rowsWhenFolded }: Props) {
  const { shown, fold } = useFold(rows, rowsWhenFolded, { open: true });
  return (
    <Card>
      <Facts rows={shown} />
      {fold}
    </Card>
  );
}
