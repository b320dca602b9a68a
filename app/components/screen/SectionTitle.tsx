import type { ReactNode } from 'react';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';

/** Stands on the page's ground, above the cards that belong to it. */
export const SectionTitle = ({ children }: { children: ReactNode }) => (
  <Text role="heading" style={[s.mlr(12), s.mt(16), s.fSize(14), s.lh(20), s.color('#4E5969')]}>
    {children}
  </Text>
);
