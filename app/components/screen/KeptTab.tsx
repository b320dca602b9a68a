import { createContext, type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';

/** Whether the tab is in sight that this stands in. */
export const InSight = createContext(true);

interface Props {
  shown: boolean;
  children: ReactNode;
}

/** What one of a page's tabs holds: it begins when it is first seen, and stays as it is behind others. */
export function KeptTab({ shown, children }: Props) {
  const [seen, setSeen] = useState(shown);
  if (shown && !seen) setSeen(true);
  return (
    seen && (
      <View style={shown ? s.uf1 : { display: 'none' }}>
        <InSight value={shown}>{children}</InSight>
      </View>
    )
  );
}
