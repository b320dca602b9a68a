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
import { isSnapUp, raiseToMinimum, remainingIn } from './activity';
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
  const variantsWithColour = variants.filter(({ color }) => color);
  if (!variantsWithColour.length) return null;
  return (
    <View style={s.mt(16)}>
      <Text style={[s.fSize(14), s.fWeight('500'), s.color(palette.ink)]}>颜色</Text>
      <View role="radiogroup" style={[s.udr, s.uWrap, s.mt(10), { gap: 10 }]}>
        {variantsWithColour.map(variant => {
          const isChosen = variant.id === chosen.id;
          return (
            <Button
              key={variant.id}
              role="radio"
              aria-checked={isChosen}
              onPress={() => !isChosen && onChange(variant)}
              style={[
                s.h(40),
                s.pl(4),
                s.pr(14),
                s.radiusA(20),
                s.udr,
                s.uac,
                s.ba(1),
                s.bdColor(isChosen ? palette.accent : palette.page),
                s.bgColor(isChosen ? '#E0F5F4' : palette.page),
              ]}
            >
              <Image
                source={{ uri: variantPicture(variant) }}
                resizeMode="contain"
                style={[s.w(30), s.h(30), s.mr(6), s.radiusA(15), s.bgColor('#fff')]}
              />
              <Text style={[s.fSize(13), s.color(isChosen ? palette.accent : palette.ink)]}>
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
  /** True until the colour and its price are loaded. */
  disabled: boolean;
  onConfirm: () => unknown;
  onClose: () => void;
}

/** Sheet in which the user chooses colour and quantity. */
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

/** Sheet in which the user chooses how many to buy in an activity. */
export function ParticipationSheet({ activity, variant, quantity, ...sheet }: ActivityProps) {
  const { detail, status } = activity;
  return (
    <BuySheet
      {...sheet}
      picture={variantPicture(variant)}
      price={isSnapUp(activity) ? (detail.billPrice ?? null) : (detail.deposit ?? 0)}
      quantity={raiseToMinimum(activity, quantity)}
      min={raiseToMinimum(activity, 0)}
      max={remainingIn(activity).max}
      limit={phrase`(单个商家限量${status.purchaseLimitQty})`}
      note="本数量代表抢购资格，请尽快去线下付款；本活动解释权归澜岳所有"
      fromAgent={false}
    />
  );
}
