import { createContext, type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';

/** Whether the tab around this is the one that is shown. */
export const TabShown = createContext(true);

interface Props {
  shown: boolean;
  children: ReactNode;
}

/** One of a page's tabs: drawn when it is first opened, and kept as it is while another one is shown. */
export function KeptTab({ shown, children }: Props) {
  const [seen, setSeen] = useState(shown);
  if (shown && !seen) setSeen(true);
  return (
    seen && (
      <View style={shown ? s.uf1 : { display: 'none' }}>
        <TabShown value={shown}>{children}</TabShown>
      </View>
    )
  );
}
