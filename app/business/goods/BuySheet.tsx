import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { StepperNew } from '../../components/stepper/Stepper';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Image } from '../../core/controls/Image';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { Mask } from '../../core/popups/Mask';
import { CloseMark } from '../../core/popups/PopupHeader';
import { BuyGradient } from './BuyGradient';
import { GoodsPrice } from './GoodsPrice';

interface Props {
  picture: string;
  /** Undefined while it is loading; null if there is none. */
  price: unknown;
  /** Loads the price again after a failure. */
  onRetry?: () => unknown;
  disabled?: boolean;
  /** The product's name, shown under its price. */
  name?: string;
  quantity: number;
  onQuantity: (quantity: number) => void;
  min?: number;
  max?: number;
  /** Shown beside "购买数量". */
  limit?: string;
  note?: string;
  fromAgent: boolean;
  /** Called once the sheet is closed. */
  onConfirm: () => unknown;
  onClose: () => void;
  /** More choices, shown above the quantity. */
  children?: ReactNode;
}

/** Asks for the quantity of a product. */
export function BuySheet(props: Props) {
  const { picture, price, name, quantity, onQuantity, min = 1, max = 99999, limit, note } = props;
  const { fromAgent, disabled, onRetry, onConfirm, onClose, children } = props;
  return (
    <Mask
      visible
      popup
      maskClosable
      title="购买数量"
      onClose={onClose}
      style={[s.radiusTL(16), s.radiusTR(16), s.plr(16), s.pt(16), s.pb(24)]}
    >
      <View style={[s.udr, s.pr(36)]}>
        <Image
          source={{ uri: picture }}
          resizeMode="contain"
          style={[s.w(96), s.h(96), s.mr(12), s.radiusA(8), s.bgColor(palette.panel)]}
        />
        <View style={[s.uf1, s.uje]}>
          <GoodsPrice value={price} size={26} onRetry={onRetry} />
          {!!name && (
            <Text
              numberOfLines={2}
              style={[s.mt(4), s.mb(4), s.fSize(13), s.lh(18), s.color(palette.body)]}
            >
              {name}
            </Text>
          )}
        </View>
      </View>
      <ScrollView style={[s.maxh(200), { flexGrow: 0 }]}>{children}</ScrollView>
      <View style={[s.udr, s.uac, s.mt(20), s.mb(20)]}>
        <Text style={[s.fSize(14), s.fWeight('500'), s.color(palette.ink)]}>购买数量</Text>
        <Text style={[s.uf1, s.fSize(12), s.color(palette.muted)]}>{limit}</Text>
        <StepperNew
          min={min}
          max={max}
          value={quantity}
          onChange={onQuantity}
          style={[s.w(110), s.mr(10)]}
        />
      </View>
      {!!note && (
        <Text style={[s.mb(12), s.fSize(12), s.lh(17), s.color(palette.muted)]}>{note}</Text>
      )}
      <Button
        disabled={disabled}
        onPress={() => {
          onClose();
          return onConfirm();
        }}
        style={[s.h(44), s.radiusA(22), disabled && s.opacity(0.4)]}
      >
        <BuyGradient fromAgent={fromAgent}>
          <Text style={[s.fSize(16), s.fWeight('500'), s.color('#fff')]}>确定</Text>
        </BuyGradient>
      </Button>
      <CloseMark onPress={onClose} />
    </Mask>
  );
}
