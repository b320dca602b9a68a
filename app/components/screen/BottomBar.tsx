import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { useInFront } from '../../core/inFront';
import { useBottomFill } from '../../core/kit/AboveSystemBar';
import { useUnderDialog } from '../../core/kit/popups';
import { useBlockedAtFirst } from '../../core/kit/SecondTap';

interface Props {
  /** One of its buttons sends without a question. */
  sends?: boolean;
  children: ReactNode;
}

/** Stays at the bottom of a page, above the system bar. */
export function BottomBar({ sends, children }: Props) {
  const isUnderDialog = useUnderDialog();
  const isReachable = useInFront() && !isUnderDialog;
  // The page or the sheet before may have had its own button there.
  const bar = useBlockedAtFirst(!!sends && isReachable);
  return (
    <View ref={bar} style={[s.bgColor('#fff'), s.bt(0.5), s.bdColor('#EEE'), useBottomFill()]}>
      <View style={[s.udr, s.uac, s.minh(56), s.plr(12), { gap: 8 }]}>{children}</View>
    </View>
  );
}
