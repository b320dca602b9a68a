import { View } from 'react-native';
import type { GoodsActivity, Variant } from '../../../api/records/products';
import { isFromAgent } from '../../../business/goods/pricesAndStock';
import {
  Button,
  BuySheet,
  Image,
  palette,
  phrase,
  AtomicStyles as s,
  Text,
} from '../../../ComponentLibrary';
import { HostConfig } from '../../../core/HostConfig';
import { isSnapUp, quantityIn, roomIn } from './activity';
import type { GoodsRecord } from './records';

export const variantPicture = ({ id, picture }: Variant) =>
  HostConfig.splicingImageUrl({
    productId: picture ? undefined : id,
    pictureName: picture,
    size: '650-650',
  });

interface ColoursProps {
  variants: Variant[];
  chosen: Variant;
  onChange: (variant: Variant) => void;
}

function Colours({ variants, chosen, onChange }: ColoursProps) {
  const coloured = variants.filter(({ color }) => color);
  if (!coloured.length) return null;
  return (
    <View style={s.mt(16)}>
      <Text style={[s.fSize(14), s.fWeight('500'), s.color(palette.ink)]}>颜色</Text>
      <View role="radiogroup" style={[s.udr, s.uWrap, s.mt(10), { gap: 10 }]}>
        {coloured.map(variant => {
          const on = variant.id === chosen.id;
          return (
            <Button
              key={variant.id}
              role="radio"
              aria-checked={on}
              onPress={() => !on && onChange(variant)}
              style={[
                s.h(40),
                s.pl(4),
                s.pr(14),
                s.radiusA(20),
                s.udr,
                s.uac,
                s.ba(1),
                s.bdColor(on ? palette.accent : palette.page),
                s.bgColor(on ? '#E0F5F4' : palette.page),
              ]}
            >
              <Image
                source={{ uri: variantPicture(variant) }}
                resizeMode="contain"
                style={[s.w(30), s.h(30), s.mr(6), s.radiusA(15), s.bgColor('#fff')]}
              />
              <Text style={[s.fSize(13), s.color(on ? palette.accent : palette.ink)]}>
                {variant.color}
              </Text>
            </Button>
          );
        })}
      </View>
    </View>
  );
}

interface Props {
  goods: GoodsRecord;
  variant: Variant;
  onVariant: (variant: Variant) => void;
  price: unknown;
  quantity: number;
  onQuantity: (quantity: number) => void;
  /** Nothing is bought before it is known: the colour shown, and its price. */
  disabled: boolean;
  onConfirm: () => unknown;
  onClose: () => void;
}

/** Asks for colour and quantity. */
export function PurchaseSheet({ goods, variant, onVariant, ...sheet }: Props) {
  const { product, infoList } = goods;
  return (
    <BuySheet
      {...sheet}
      picture={variantPicture(variant)}
      name={product.b2bName || product.productName}
      fromAgent={isFromAgent(product)}
    >
      <Colours variants={infoList} chosen={variant} onChange={onVariant} />
    </BuySheet>
  );
}

interface ActivityProps extends Pick<Props, 'quantity' | 'onQuantity' | 'onConfirm' | 'onClose'> {
  activity: GoodsActivity;
  variant: Variant;
  name?: string;
}

/** Asks with how many the dealer takes part. */
export function ParticipationSheet({ activity, variant, quantity, ...sheet }: ActivityProps) {
  const { detail, status } = activity;
  return (
    <BuySheet
      {...sheet}
      picture={variantPicture(variant)}
      price={isSnapUp(activity) ? (detail.billPrice ?? null) : (detail.deposit ?? 0)}
      quantity={quantityIn(activity, quantity)}
      min={quantityIn(activity, 0)}
      max={roomIn(activity).most}
      limit={phrase`(单个商家限量${status.purchaseLimitQty})`}
      note="本数量代表抢购资格，请尽快去线下付款；本活动解释权归澜岳所有"
      fromAgent={false}
    />
  );
}
