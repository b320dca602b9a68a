import { createContext, type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';

export const TabShown = createContext(true);

interface Props {
  shown: boolean;
  children: ReactNode;
}

/** The content of a tab. It is rendered when the tab is first opened, and then keeps its state. */
export function KeptTab({ shown, children }: Props) {
  const [wasShown, setWasShown] = useState(shown);
  if (shown && !wasShown) setWasShown(true);
  return (
    wasShown && (
      <View style={shown ? s.uf1 : { display: 'none' }}>
        <TabShown value={shown}>{children}</TabShown>
      </View>
    )
  );
}
