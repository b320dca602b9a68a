import type { ReactNode } from 'react';
import { View } from 'react-native';
import { BottomBar } from '../../components/screen/BottomBar';
import { aligned, volume } from '../../components/screen/figures';
import { Price } from '../../components/screen/Price';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { Hint } from '../checkout/Hint';
import { BuyButton, type BuyButtonProps } from './BuyButton';

export interface BuyBarProps extends BuyButtonProps {
  amount: number;
  /** Where it is told, too: how many pieces, and how much room they take. */
  quantity?: number;
  room?: number;
  /** At the left end: what ticks or shows the picked goods. */
  children?: ReactNode;
}

/** Below goods that can be picked: what they come to, and the way to their order. */
export const BuyBar = ({ amount, quantity, room, children, ...button }: BuyBarProps) => (
  <BottomBar>
    {children}
    <View style={[s.uf1, s.uae]}>
      <Text style={[s.fSize(12), s.color(palette.ink)]}>
        合计 <Price value={amount} size={18} />
      </Text>
      {quantity !== undefined && (
        <View style={[s.udr, s.uac]}>
          <Text style={[s.fSize(11), s.lh(16), s.color(palette.muted), aligned]}>
            共{quantity}件,{volume(room)}
          </Text>
          <Hint style={s.ml(4)} />
        </View>
      )}
    </View>
    <BuyButton {...button} />
  </BottomBar>
);
