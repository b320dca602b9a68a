/*
 * Shows a popup with two views over the same prices: the comparison with online shops, and the
 * dealer's profit. ComparisonPrice decides which view is drawn, from `type` and its own
 * showsProfit, and the views switch through the callbacks it hands them. Navigation goes through
 * its `open`, which closes the popup first. The shops come from one table that drives the list of
 * prices as well as the links.
 */
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { openExternalPage } from '../../components/openExternalPage';
import { tabularDigits } from '../../components/screen/figures';
import { Price } from '../../components/screen/Price';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { formatPrice } from '../../core/CommonUtils';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';
import { useOnChange } from '../../core/frames/useOnChange';
import { NavigationService } from '../../core/NavigationService';
import { palette } from '../../core/palette';
import { Mask } from '../../core/popups/Mask';
import { type priceComparison, profitOf } from './profit';

/**
 * Follows what priceComparison returns, so a field renamed there shows up here as a type error.
 */
type Prices = ReturnType<typeof priceComparison>;

interface Props {
  /**
   * The popup may stay mounted while hidden; showing or hiding it returns it to its first view.
   */
  visible: boolean;
  /** 1: starts with the comparison; 2: shows only the profit. */
  type: number;
  /** The suggested retail price, what the dealer pays, and the prices of online shops. */
  data: Prices;
  /**
   * Called by the close button, by the mask, and before any navigation from the popup.
   */
  closeMask?: () => void;
}

const smallPrint = [s.fSize(12), s.lh(18), s.color(palette.muted)];

const Title = ({ children }: { children: string }) => (
  <Text role="heading" style={[s.fSize(18), s.fWeight('600'), s.color(palette.ink), s.utxc]}>
    {children}
  </Text>
);

const SuggestedPrice = ({ price }: { price: number }) => (
  <View style={[s.udr, s.uac, s.ujb, s.mt(16)]}>
    <Text style={[s.fSize(14), s.color(palette.ink)]}>澜岳建议零售价</Text>
    <Price value={price} size={22} />
  </View>
);

/** Each shop has the price on its page, and the one after all discounts. */
const shops = [
  { name: '京东', field: 'jdProductPrice' },
  { name: '天猫', field: 'tmProductPrice' },
] as const;

/**
 * Gives two pairs for each shop in the table's order, four in all, even if a shop has no data: its
 * prices are then undefined, and the caller filters them out.
 */
const onlinePrices = (data: Prices) =>
  shops.flatMap(({ name, field }) => [
    [`${name}挂牌价`, data[field]?.pagePrice] as const,
    [`${name}到手价`, data[field]?.lowHandPrice] as const,
  ]);

/**
 * Shared by the parts that can leave the popup. They get `open` instead of navigating themselves.
 */
interface PageProps {
  data: Prices;
  /** Closes the popup before it opens the page. */
  open: (...target: Parameters<typeof NavigationService.navigate>) => void;
}

function OnlinePrices({ data, open }: PageProps) {
  // Drops prices that are missing, empty, zero or not numeric, since Number gives 0 or NaN for
  // them. With '2999', '0', undefined and 2899, two rows remain: ¥2999.00 and ¥2899.00. The
  // toFixed below relies on this filter.
  const prices = onlinePrices(data).filter(([, price]) => Number(price));
  // Without a price there is nothing to complain about, so the link for complaints disappears
  // together with the list.
  if (!prices.length) return null;
  const complaint = { firstLevelLabel: 721, secondLevelLabel: 754 };
  return (
    <View style={[s.mt(12), s.plr(12), s.pb(10), s.radiusA(8), s.bgColor(palette.panel)]}>
      <Button
        onPress={() => open('ProblemCreation', complaint)}
        style={[s.uSelfEnd, s.udr, s.uac, s.h(40)]}
      >
        <Text style={[s.fSize(12), s.color(palette.accent)]}>价格投诉</Text>
        <IconSvg type="new_right_arrow_icon" width={12} height={12} />
      </Button>
      {prices.map(([label, price]) => (
        <View key={label} style={[s.udr, s.ujb, s.ptb(5)]}>
          <Text style={[s.fSize(14), s.color(palette.body)]}>{label}</Text>
          <Text style={[s.fSize(14), s.color(palette.ink), tabularDigits]}>
            ¥{Number(price).toFixed(2)}
          </Text>
        </View>
      ))}
    </View>
  );
}

function ShopLinks({ data, open }: PageProps) {
  // The address goes to openExternalPage together with a fallback that shows the page inside the
  // app. The popup is closed only if that fallback runs.
  const openShop = (title: string, url: string) =>
    openExternalPage(url, () => open('PublicWebview', { url, title }));
  // The filter returns a new array, so reversing it leaves the shared table as it is. If both
  // shops have a link, 天猫 comes first and 京东 last.
  const linkedShops = shops.filter(({ field }) => data[field]?.goodsLink).reverse();
  // The row is drawn even without links, so its margin has to drop to 0 then.
  return (
    <View style={[s.udr, s.mt(linkedShops.length ? 16 : 0), { gap: 12 }]}>
      {linkedShops.map(({ name, field }, index) => {
        // The last button is the filled one: 京东 if both are linked, or the only shop there is. It
        // is always exactly one.
        const isFilled = index === linkedShops.length - 1;
        return (
          <Button
            key={name}
            onPress={() => openShop(name, data[field]?.goodsLink ?? '')}
            style={[
              s.uf1,
              s.h(40),
              s.radiusA(20),
              s.ba(1),
              s.bdColor(palette.alert),
              s.uac,
              s.ujc,
              isFilled && s.bgColor(palette.alert),
            ]}
          >
            <Text
              style={[s.fSize(14), s.fWeight('500'), s.color(isFilled ? '#fff' : palette.alert)]}
            >
              前往{name}查看
            </Text>
          </Button>
        );
      })}
    </View>
  );
}

/**
 * A billing price of 0 hides the button for the profit, and with it the only way from here to that
 * view. The margin comes from the same profitOf call as in Profit, so both views show the same
 * percentage.
 */
const Comparison = ({ data, open, onProfit }: PageProps & { onProfit: () => void }) => (
  <>
    <Title>价格对比</Title>
    {Number(data.billingPrice) !== 0 && (
      <Button onPress={onProfit} style={[s.uSelfCenter, s.h(40), s.ujc, s.mt(4)]}>
        <View style={[s.udr, s.uac, s.h(26), s.plr(12), s.radiusA(13), s.bgColor('#FFF1F0')]}>
          <Text style={[s.fSize(13), s.color(palette.alert)]}>
            预估盈利率{profitOf(data.retailPrice, data.billingPrice).margin}%
          </Text>
          <IconSvg type="iconjinru" width={12} height={12} newfill={palette.alert} />
        </View>
      </Button>
    )}
    <SuggestedPrice price={data.retailPrice} />
    <OnlinePrices data={data} open={open} />
    <Text style={[smallPrint, s.mt(10)]}>注：京东、天猫所示价格为相应官方店价格</Text>
    <ShopLinks data={data} open={open} />
  </>
);

const Column = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={[s.uf1, s.uac]}>
    <Text style={smallPrint}>{label}</Text>
    <Text style={[s.mt(4), s.fSize(15), s.fWeight('600'), s.color(palette.ink), tabularDigits]}>
      {children}
    </Text>
  </View>
);

/**
 * Without onBack there is no comparison to return to, and the back button is left out. The billing
 * price must be a real number here, because toFixed is called on it directly; the comparison is
 * more lenient and converts it first.
 */
function Profit({ data, onBack }: { data: Prices; onBack?: () => void }) {
  // The two lines of small print below spell out these formulas for the user, so they have to
  // change whenever profitOf does.
  const { profit, margin } = profitOf(data.retailPrice, data.billingPrice);
  return (
    <>
      {onBack && (
        <Button onPress={onBack} style={[s.udr, s.uac, s.uSelfStart, s.h(40), s.mt(-12)]}>
          <IconSvg type="iconfanye_dan_L" width={18} height={18} newfill={palette.accent} />
          <Text style={[s.fSize(13), s.color(palette.accent)]}>返回比价</Text>
        </Button>
      )}
      <Title>预估利润</Title>
      <SuggestedPrice price={data.retailPrice} />
      <View style={[s.udr, s.mt(12), s.mb(12), s.ptb(14), s.radiusA(8), s.bgColor(palette.panel)]}>
        <Column label="开单价">¥{data.billingPrice.toFixed(2)}</Column>
        <Column label="预估利润">¥{formatPrice(profit)}</Column>
        <Column label="预估盈利率">{margin}%</Column>
      </View>
      <Text style={smallPrint}>预估利润=建议零售价-开单价</Text>
      <Text style={smallPrint}>预估盈利率=(建议零售价-开单价)/建议零售价</Text>
    </>
  );
}

/** Compares the suggested retail price with official online shops, and shows the dealer's profit. */
export function ComparisonPrice({ visible, type, data, closeMask }: Props) {
  const [showsProfit, setShowsProfit] = useState(false);
  // Resets the view when visibility changes. Otherwise a popup that was closed on the profit would
  // open there the next time.
  useOnChange([visible], () => setShowsProfit(false));
  // Closes first, so that the mask doesn't stay above the page that opens. A caller without
  // closeMask just gets the navigation.
  const open: PageProps['open'] = (...target) => {
    closeMask?.();
    NavigationService.navigate(...target);
  };
  // Takes precedence over showsProfit. Any type other than 2 starts with the comparison.
  const profitOnly = type === 2;
  return (
    <Mask visible={visible} usepopup animationType="fade" title="价格对比" onClose={closeMask}>
      <View style={s.uac}>
        <View style={[s.w(311), s.pa(20), s.radiusA(12), s.bgColor('#fff')]}>
          {profitOnly || showsProfit ? (
            <Profit data={data} onBack={profitOnly ? undefined : () => setShowsProfit(false)} />
          ) : (
            <Comparison data={data} open={open} onProfit={() => setShowsProfit(true)} />
          )}
        </View>
        <Button
          accessibilityLabel="关闭"
          onPress={closeMask}
          style={[s.w(56), s.h(56), s.mt(8), s.uac, s.ujc]}
        >
          <IconSvg type="iconyixiangshangjiaDanchuangguanbi" width={32} height={32} />
        </Button>
      </View>
    </Mask>
  );
}
