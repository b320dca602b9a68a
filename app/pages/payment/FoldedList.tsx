import { View } from 'react-native';
import {
  Button,
  NavigationService,
  palette,
  AtomicStyles as s,
  Text,
  useFold,
} from '../../ComponentLibrary';
import type { Target } from '../../core/NavigationService';

interface Item {
  text: string;
  /** The page that the text links to. */
  target?: Target;
}

const Entry = ({ text, target }: Item) =>
  target ? (
    <Button
      role="link"
      onPress={() => NavigationService.navigate(target.route, target.params)}
      style={[s.ptb(10), s.mtb(-10)]}
    >
      <Text style={[s.fSize(14), s.lh(20), s.color(palette.accent), s.utxr]}>{text}</Text>
    </Button>
  ) : (
    <Text selectable style={[s.fSize(14), s.lh(20), s.color(palette.ink), s.utxr]}>
      {text}
    </Text>
  );

/** Shows the first of several numbers. The others can be unfolded. */
export function FoldedList({ items = [] }: { items?: Item[] }) {
  const { shown, fold } = useFold(items, 1, { more: '更多' });
  return (
    <View style={[s.uae, { rowGap: 12 }]}>
      {shown.map(item => (
        <Entry key={item.text} {...item} />
      ))}
      {fold && <View style={s.mtb(-10)}>{fold}</View>}
    </View>
  );
}
