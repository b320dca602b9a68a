/*
 * Draws the bottom bars from which a product is bought, and the clock of an activity. The ordinary
 * bar is told everything by its caller except the number in the cart, which it reads from the
 * store. The activity's clock and bar both take their phase from usePhase, so they redraw as time
 * passes and move on without a new load: when the activity is over, the clock says so and the bar
 * goes away.
 */
import { View } from 'react-native';
import type { GoodsActivity } from '../../../api/records/products';
import { BuyGradient } from '../../../business/goods/BuyGradient';
import {
  Badge,
  BottomBar,
  Button,
  IconSvg,
  NavigationService,
  Price,
  palette,
  AtomicStyles as s,
  Text,
  useClock,
} from '../../../ComponentLibrary';
import { useStoreState } from '../../../core/store';
import { countdown, isSnapUp, phaseOf } from './activity';

interface SmallButtonProps {
  icon: string;
  colour?: string;
  label: string;
  count?: number;
  onPress: () => unknown;
}

/**
 * The icon is 20 wide in the middle of 46, so it spans 13 to 33. The badge starts at 25 and
 * therefore covers its right half. It is positioned absolutely, so a count doesn't move the icon
 * or the label.
 */
const SmallButton = ({ icon, colour = palette.body, label, count, onPress }: SmallButtonProps) => (
  <Button onPress={onPress} style={[s.w(46), s.h(44), s.uac, s.ujc]}>
    <IconSvg type={icon} width={20} height={20} newfill={colour} />
    <Text style={[s.mt(2), s.fSize(10), s.lh(13), s.color(palette.body)]}>{label}</Text>
    <Badge count={count} style={[s.upa, s.top(0), s.left(25)]} />
  </Button>
);

interface BuyBarProps {
  favourite: boolean;
  onFavourite: () => unknown;
  fromAgent: boolean;
  /** Dims the buy button: the product has no price. */
  dimmed: boolean;
  onCart: () => void;
  /**
   * Also called while the button is dimmed, which only fades it.
   */
  onBuy: () => void;
}

/** Bottom bar with the buttons that buy the product, and links to the home page and the cart. */
export function ProductBuyBar({
  favourite,
  onFavourite,
  fromAgent,
  dimmed,
  onCart,
  onBuy,
}: BuyBarProps) {
  // Comes from the store, so the badge follows the cart without the page passing a count down.
  const cartNum = useStoreState(state => state.userModel.cartNum);
  return (
    <BottomBar>
      <SmallButton
        icon="new_home_icon"
        label="首页"
        onPress={() => NavigationService.navigate('home')}
      />
      <SmallButton
        icon="new_cart_icon"
        label="购物车"
        count={cartNum}
        onPress={() => NavigationService.navigate('cart')}
      />
      <SmallButton
        icon={favourite ? 'new_collet_icon' : 'no_collect_icon_new'}
        colour={favourite ? palette.waiting : undefined}
        label={favourite ? '已收藏' : '收藏'}
        onPress={onFavourite}
      />
      <View style={[s.uf1, s.udr, s.ml(6), s.h(40), s.radiusA(20), s.uof]}>
        <Button onPress={onCart} style={[s.uf1, s.uac, s.ujc, s.bgColor('#E0F5F4')]}>
          <Text style={[s.fSize(14), s.fWeight('500'), s.color(palette.accent)]}>加入购物车</Text>
        </Button>
        <Button onPress={onBuy} style={[s.uf1, dimmed && s.opacity(0.4)]}>
          <BuyGradient fromAgent={fromAgent}>
            <Text style={[s.fSize(14), s.fWeight('500'), s.color('#fff')]}>立即下单</Text>
          </BuyGradient>
        </Button>
      </View>
    </BottomBar>
  );
}

/** The activity's phase, updated every second. */
function usePhase({ status }: GoodsActivity) {
  // The result isn't used: the call is there to redraw the component, so that phaseOf is worked
  // out again. Without it the phase would stay as it was at the last draw.
  useClock();
  return phaseOf(status);
}

/** Countdown until the activity begins or ends. */
export function ActivityClock({
  activity,
  messages = [],
}: {
  activity: GoodsActivity;
  /**
   * Extra lines under the clock. Each text is its own key, so the messages must differ.
   */
  messages?: string[];
}) {
  // The time left counts to the beginning while the phase is 'before', and to the end while the
  // activity runs. It isn't shown once the phase is 'over'.
  const { phase, left } = usePhase(activity);
  // A pause is a flag beside the phase: it adds a note to the title, and the countdown is still
  // shown.
  const isPaused = activity.status.pause === 'Y';
  return (
    <BuyGradient style={[s.plr(12), s.ptb(8)]}>
      <View style={[s.udr, s.uac, s.ujb]}>
        <Text style={[s.fSize(15), s.fWeight('600'), s.color('#fff')]}>
          限时{activity.detail.activityType}
          {isPaused && '（已暂停）'}
        </Text>
        <Text style={[s.fSize(13), s.color('#fff'), { fontVariant: ['tabular-nums'] }]}>
          {phase === 'over'
            ? '已结束'
            : `距${phase === 'before' ? '开始' : '结束'} ${countdown(left)}`}
        </Text>
      </View>
      {messages.map(message => (
        <Text key={message} style={[s.mt(4), s.fSize(12), s.lh(17), s.color('#fff')]}>
          {message}
        </Text>
      ))}
    </BuyGradient>
  );
}

/** Bottom bar with the button that takes part in the activity, once it has begun. */
export function ActivityBar({
  activity,
  onPress,
}: {
  activity: GoodsActivity;
  onPress: () => void;
}) {
  const { phase } = usePhase(activity);
  // The return comes after usePhase because React needs the same hooks in each draw, also when
  // there is nothing to show.
  if (phase === 'over') return null;
  // Before the start the bar holds a plain view instead of a button, so onPress can't be reached.
  if (phase === 'before')
    return (
      <BottomBar>
        <View style={[s.uf1, s.h(40), s.radiusA(20), s.uac, s.ujc, s.bgColor(palette.line)]}>
          <Text style={[s.fSize(15), s.color(palette.muted)]}>敬请期待</Text>
        </View>
      </BottomBar>
    );
  // A snap-up leads straight to an order, so no deposit is shown and the button says '去下单'. Other
  // activities show the deposit beside '马上抢'.
  const snapUp = isSnapUp(activity);
  const isPaused = activity.status.pause === 'Y';
  return (
    <BottomBar>
      {!snapUp && (
        <View style={[s.udr, s.uac, s.mr(12)]}>
          <Text style={[s.mr(4), s.fSize(12), s.color(palette.body)]}>定金预支付</Text>
          <Price value={activity.detail.deposit} size={18} />
        </View>
      )}
      <Button onPress={onPress} style={[s.uf1, s.h(40), s.radiusA(20)]}>
        <BuyGradient paused={isPaused}>
          <Text style={[s.fSize(15), s.fWeight('500'), s.color('#fff')]}>
            {snapUp ? '去下单' : '马上抢'}
          </Text>
        </BuyGradient>
      </Button>
    </BottomBar>
  );
}
