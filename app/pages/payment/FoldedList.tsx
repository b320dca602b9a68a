import { useState } from 'react';
import { View } from 'react-native';
import { Button, NavigationService, AtomicStyles as s, Text } from '../../ComponentLibrary';
import type { Target } from '../../core/NavigationService';

interface Item {
  text: string;
  /** The page that it names. */
  target?: Target;
}

const Entry = ({ text, target }: Item) =>
  target ? (
    <Button
      role="link"
      onPress={() => NavigationService.navigate(target.route, target.params)}
      style={[s.ptb(10), s.mtb(-10)]}
    >
      <Text style={[s.fSize(14), s.lh(20), s.color('#00AAA6'), s.utxr]}>{text}</Text>
    </Button>
  ) : (
    <Text selectable style={[s.fSize(14), s.lh(20), s.color('#262626'), s.utxr]}>
      {text}
    </Text>
  );

/** The first of several numbers; the others on request. */
export function FoldedList({ items = [] }: { items?: Item[] }) {
  const [open, setOpen] = useState(false);
  return (
    <View style={[s.uae, open && { rowGap: 12 }]}>
      {(open ? items : items.slice(0, 1)).map(item => (
        <Entry key={item.text} {...item} />
      ))}
      {items.length > 1 && (
        <Button onPress={() => setOpen(!open)} style={[s.minh(40), s.minw(44), s.ujc, s.mb(-10)]}>
          <Text style={[s.fSize(13), s.color('#00AAA6'), s.utxr]}>{open ? '收起' : '更多'}</Text>
        </Button>
      )}
    </View>
  );
}
