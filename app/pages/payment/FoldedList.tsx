import { useState } from 'react';
import { View } from 'react-native';
import { Button, AtomicStyles as s, Text } from '../../ComponentLibrary';

/** The first of several numbers; the others on request. */
export function FoldedList({ items = [] }: { items?: string[] }) {
  const [open, setOpen] = useState(false);
  return (
    <View style={s.uae}>
      {(open ? items : items.slice(0, 1)).map(item => (
        <Text key={item} selectable style={[s.fSize(14), s.lh(20), s.color('#262626'), s.utxr]}>
          {item}
        </Text>
      ))}
      {items.length > 1 && (
        <Button onPress={() => setOpen(!open)} style={[s.minh(40), s.minw(44), s.ujc, s.mb(-10)]}>
          <Text style={[s.fSize(13), s.color('#00AAA6'), s.utxr]}>{open ? '收起' : '更多'}</Text>
        </Button>
      )}
    </View>
  );
}
