import { LinearGradient } from 'expo-linear-gradient';
import { View } from 'react-native';
import { hidesStock } from '../../../business/goods/card';
import { GoodsPrice } from '../../../business/goods/GoodsPrice';
import { isFromAgent, rebateText } from '../../../business/goods/pricesAndStock';
import {
  Button,
  badgesOf,
  copyText,
  IconSvg,
  money,
  palette,
  AtomicStyles as s,
  Text,
  tabularDigits,
} from '../../../ComponentLibrary';
import { BadgeTag } from '../../../components/screen/ProductRow';
import type { GoodsRecord } from './records';

interface ToolProps {
  icon: string;
  label: string;
  onPress: () => unknown;
}

const Tool = ({ icon, label, onPress }: ToolProps) => (
  <Button onPress={onPress} style={[s.minw(44), s.h(44), s.uac, s.ujc]}>
    <IconSvg type={icon} width={20} height={20} newfill={palette.body} />
    <Text style={[s.mt(2), s.fSize(11), s.lh(14), s.color(palette.body)]}>{label}</Text>
  </Button>
);

const isNumber = (quantity: unknown) => quantity !== undefined && !Number.isNaN(Number(quantity));

/** Stocks with their labels: "--" while they are loading. Stocks without a number are left out. */
function stocksOf({
  product,
  stock,
  agentStock,
}: GoodsRecord): [label: string, quantity: unknown][] {
  if (hidesStock(product)) return [];
  const fromAgent = isFromAgent(product);
  const stocks: ReturnType<typeof stocksOf> = fromAgent
    ? [
        ['自有仓', agentStock?.invQty],
        ['共享仓', agentStock?.wmrInvQty],
      ]
    : [
        ['澜岳库存', stock?.inventory],
        ['我的库存', stock?.myNum],
      ];
  const answer = fromAgent ? agentStock : stock;
  return answer
    ? stocks.filter(([, quantity]) => isNumber(quantity))
    : stocks.map(([label]) => [label, '--']);
}

interface Props {
  goods: GoodsRecord;
  price: unknown;
  onCompare: () => void;
  onShare: () => void;
}

/** Price, name and stock. Their space is reserved, so nothing below moves when they are loaded. */
export function ProductSummary({ goods, price, onCompare, onShare }: Props) {
  const { product } = goods;
  const name = product.b2bName || product.productName || '';
  return (
    <View style={[s.plr(12), s.pt(12), s.pb(14), s.bgColor('#fff')]}>
      <View style={[s.udr, s.uac]}>
        <View style={s.uf1}>
          <GoodsPrice value={price} size={30} />
          {!!product.retailPriceL && (
            <Text style={[s.mt(2), s.fSize(12), s.lh(17), s.color(palette.muted), tabularDigits]}>
              建议零售价 ¥{money(product.retailPriceL)}
            </Text>
          )}
        </View>
        {goods.complete && <Tool icon="comparison_price_icon" label="比价" onPress={onCompare} />}
        <Tool icon="new_share" label="分享" onPress={onShare} />
      </View>
      <Button
        accessibilityRole="text"
        onLongPress={() => copyText(name, '型号已复制')}
        activeOpacity={1}
        style={[s.udr, s.uac, s.uWrap, s.mt(10)]}
      >
        {badgesOf(product.productLabel, ['免运费', '翎澈']).map(badge => (
          <BadgeTag key={badge} badge={badge} />
        ))}
        <Text style={[s.fSize(18), s.lh(25), s.fWeight('600'), s.color(palette.ink)]}>{name}</Text>
      </Button>
      {!!product.importInfo && (
        <Text style={[s.mt(4), s.fSize(13), s.lh(19), s.color(palette.body)]}>
          {product.importInfo}
        </Text>
      )}
      <View style={[s.udr, s.uWrap, s.mt(10), s.minh(24), { gap: 8 }]}>
        {stocksOf(goods).map(([label, quantity]) => (
          <View
            key={label}
            style={[s.udr, s.h(24), s.plr(8), s.radiusA(4), s.uac, s.bgColor('#F2F9F9')]}
          >
            <Text style={[s.fSize(12), s.color(palette.body)]}>{label} </Text>
            <Text style={[s.fSize(12), s.fWeight('600'), s.color(palette.accent), tabularDigits]}>
              {`${quantity}`}
            </Text>
          </View>
        ))}
      </View>
    </View>
  );
}

/** The rebate per piece that the dealer gets later. */
export const LaterRebate = ({ amount, price }: { amount: number; price: unknown }) => (
  <LinearGradient
    colors={['#FFF4E8', '#FFFAF3']}
    start={{ x: 0, y: 0 }}
    end={{ x: 1, y: 0 }}
    style={[s.udr, s.uac, s.mlr(12), s.mt(10), s.pa(10), s.radiusA(8)]}
  >
    <View style={[s.h(18), s.plr(5), s.mr(8), s.radiusA(3), s.ujc, s.bgColor(palette.waiting)]}>
      <Text style={[s.fSize(11), s.lh(15), s.color('#fff')]}>返利</Text>
    </View>
    <Text style={[s.uf1, s.fSize(12), s.lh(17), s.color('#B25600'), tabularDigits]}>
      {rebateText(amount, price)}
    </Text>
  </LinearGradient>
);
