import { useState } from 'react';
import { Card, type Fact, Facts } from '../../../ComponentLibrary';
import { Fold } from './Fold';

interface Props {
  rows: Fact[];
  /** So many stay in sight when the card is folded. */
  always: number;
}

/** One of several long records on a card of its own. */
export function FoldingFacts({ rows, always }: Props) {
  const [folded, setFolded] = useState(false);
  return (
    <Card>
      <Facts rows={folded ? rows.slice(0, always) : rows} />
      <Fold folded={folded} onPress={() => setFolded(!folded)} />
    </Card>
  );
}
