import { useState } from 'react';
import { Button, Card, type Fact, Facts, AtomicStyles as s, Text } from '../../../ComponentLibrary';

/** In sight before anybody asks for the rest. */
const first = 3;

/** Under what is ordered: an offer, or a building site. */
export function About({ rows }: { rows: Fact[] }) {
  const [open, setOpen] = useState(false);
  if (!rows.length) return null;
  return (
    <Card>
      <Facts rows={open ? rows : rows.slice(0, first)} />
      {rows.length > first && (
        <Button onPress={() => setOpen(!open)} style={[s.minh(40), s.mb(-8), s.uac, s.ujc]}>
          <Text style={[s.fSize(13), s.color('#00AAA6')]}>{open ? '收起' : '展开'}</Text>
        </Button>
      )}
    </Card>
  );
}
