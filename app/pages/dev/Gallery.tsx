/*
 * Puts one button for each key of `sheets` above the sheet chosen last. A press stores the key in
 * state, and the render that follows looks up the component by it.
 */
import { type ComponentType, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { sheets } from './gallery';

interface Props {
  route: { params?: { sheet?: string } };
}

/** Shows one sheet of controls at a time, each control in several states. */
export default function Gallery({ route }: Props) {
  const names = Object.keys(sheets);
  // The route's sheet only sets the initial state, so later params don't switch the sheet. Without
  // it the first key is taken, or '' if there are no sheets.
  const [name, setName] = useState(route.params?.sheet ?? names[0] ?? '');
  // Undefined for a name that isn't a key, such as a mistyped param; then only the buttons are
  // shown.
  const Sheet: ComponentType | undefined = sheets[name];
  return (
    <ScrollView style={s.uf1} contentContainerStyle={s.pa(12)}>
      <View style={[s.udr, s.uWrap]}>
        {names.map(sheetName => (
          <Button key={sheetName} style={[s.pa(8)]} onPress={() => setName(sheetName)}>
            <Text style={s.color(sheetName === name ? palette.accent : palette.body)}>
              {sheetName}
            </Text>
          </Button>
        ))}
      </View>
      {Sheet && <Sheet />}
    </ScrollView>
  );
}
