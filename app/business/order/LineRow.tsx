import isEqual from 'fast-deep-equal';
import { memo } from 'react';
import { View } from 'react-native';
import type { ProductRebate } from '../../api/records/products';
import { ProductRow } from '../../components/screen/ProductRow';
import { useScrollTarget } from '../../components/screen/scrollToFault';
import { StepperNew } from '../../components/stepper/Stepper';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';
import { TextInput } from '../../core/controls/TextInput';
import { palette } from '../../core/palette';
import { rebateText } from '../goods/pricesAndStock';
import type { OrderLine } from './order';
import { cleanPrice, retailFieldOf, withCents } from './retail';
import { Subtotal } from './Subtotal';
import type { LineLook } from './spec';

interface RetailProps {
  lineId: OrderLine['id'];
  name: string;
  value: string;
  /** The price was agreed before, and can't be changed. */
  fixed: boolean;
  onChange: (price: string) => void;
}

const RetailEntry = ({ lineId, name, value, fixed, onChange }: RetailProps) => (
  <View
    ref={useScrollTarget('', retailFieldOf(lineId))}
    style={[s.udr, s.uac, s.mt(6), s.plr(10), s.radiusA(6), s.bgColor(palette.panel)]}
  >
    <Text style={[s.fSize(13), s.color(palette.ink)]}>零售价格：</Text>
    <TextInput
      accessibilityLabel={`${name}零售价格`}
      editable={!fixed}
      value={value}
      onChangeText={text => onChange(cleanPrice(text))}
      // An empty field is left alone, because the suggested price may still arrive.
      onBlur={() => value && onChange(withCents(value))}
      placeholder="请输入"
      placeholderTextColor={palette.faint}
      keyboardType="decimal-pad"
      style={[s.uf1, s.minw(0), s.h(40), s.fSize(14), s.fWeight(value ? '600' : '400')]}
    />
    {!fixed && <IconSvg type="new_edit" width={14} height={14} newfill={palette.muted} />}
  </View>
);

interface Props {
  line: OrderLine;
  look: LineLook;
  rebate?: ProductRebate;
  onQuantity: (line: OrderLine['id'], quantity: number) => void;
  /** Whether the retail price is shown; "fixed": it can't be changed. */
  retail: boolean | 'fixed';
  onRetail: (line: OrderLine['id'], price: string) => void;
  /** The line's delivery fee, if it is charged; a text while it isn't known. */
  fee?: number | string;
}

/**
 * A line of an order form. The form renders at every key that is typed, and may have dozens of
 * lines: each renders only when its own content changes.
 */
export const LineRow = memo(function LineRow(props: Props) {
  const { line, rebate, onQuantity, retail, onRetail, fee } = props;
  const { maxQuantity, minQuantity = 0, fixed, ...look } = props.look;
  const { name, price, quantity, retailPrice = '' } = line;
  return (
    <ProductRow
      {...look}
      name={name}
      {...(price >= 0 ? { price } : { priceName: '暂无价格' })}
      quantity={quantity}
      right={
        maxQuantity === undefined ? undefined : (
          <StepperNew
            value={quantity}
            min={minQuantity}
            max={maxQuantity}
            disabled={fixed}
            onChange={newQuantity => onQuantity(line.id, newQuantity)}
            style={s.w(104)}
          />
        )
      }
    >
      {rebate && price >= 0 && (
        <Text style={[s.mt(4), s.fSize(12), s.lh(18), s.color('#FC5260')]}>
          {rebateText(rebate.returnAmount, price)}
        </Text>
      )}
      {retail && (
        <RetailEntry
          lineId={line.id}
          name={name}
          value={retailPrice}
          // Without a suggested price, the dealer must enter one.
          fixed={retail === 'fixed' && Number(line.rule?.type) !== 0}
          onChange={newPrice => onRetail(line.id, newPrice)}
        />
      )}
      {fee !== undefined && <Subtotal fee={fee} amount={price * quantity} />}
    </ProductRow>
  );
}, isEqual);
