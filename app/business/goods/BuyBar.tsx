import type { ReactNode } from 'react';
import { View } from 'react-native';
import { BottomBar } from '../../components/screen/BottomBar';
import { tabularDigits, volume } from '../../components/screen/figures';
import { Price } from '../../components/screen/Price';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { Hint } from '../checkout/Hint';
import { BuyButton, type BuyButtonProps } from './BuyButton';

export interface BuyBarProps extends BuyButtonProps {
  amount: number;
  /** Number of pieces and their volume in m³; shown if given. */
  quantity?: number;
  totalVolume?: number;
  /** Shown on the left, for instance a checkbox that selects everything. */
  children?: ReactNode;
}

/** The bar below goods that can be selected: their total, and the button that orders them. */
export const BuyBar = ({ amount, quantity, totalVolume, children, ...button }: BuyBarProps) => (
  <BottomBar>
    {children}
    <View style={[s.uf1, s.uae]}>
      <Text style={[s.fSize(12), s.color(palette.ink)]}>
        合计 <Price value={amount} size={18} />
      </Text>
      {quantity !== undefined && (
        <View style={[s.udr, s.uac]}>
          <Text style={[s.fSize(11), s.lh(16), s.color(palette.muted), tabularDigits]}>
            共{quantity}件,{volume(totalVolume)}
          </Text>
          <Hint style={s.ml(4)} />
        </View>
      )}
    </View>
    <BuyButton {...button} />
  </BottomBar>
);
