import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { palette } from '../../core/palette';

interface Props {
  fromAgent?: boolean;
  /** Grey: nothing can be bought at the moment. */
  paused?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

function coloursFor(fromAgent?: boolean, paused?: boolean): [string, string] {
  if (paused) return [palette.idle, palette.idle];
  return fromAgent ? ['#FFA53D', palette.waiting] : ['#FF6B6B', '#E8303A'];
}

/** The background of buttons that buy: orange for goods from an agent, red for goods from the maker. */
export const BuyGradient = ({
  fromAgent,
  paused,
  style = [s.uf1, s.uac, s.ujc],
  children,
}: Props) => (
  <LinearGradient
    colors={coloursFor(fromAgent, paused)}
    start={{ x: 0, y: 0 }}
    end={{ x: 1, y: 0 }}
    style={style}
  >
    {children}
  </LinearGradient>
);
