import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';

interface Props {
  shown: boolean;
  children: ReactNode;
}

/** What one of a page's tabs holds: it begins when it is first seen, and stays as it is behind others. */
export function Kept({ shown, children }: Props) {
  const [seen, setSeen] = useState(shown);
  if (shown && !seen) setSeen(true);
  return seen && <View style={shown ? s.uf1 : { display: 'none' }}>{children}</View>;
}
