/*
 * Draws what floats above a product page: a small video player and a button that can be dragged.
 * The player starts from the position in an object it shares with its caller, and writes its
 * progress back into it. The button adds up two movements, one that follows the page's scrolling
 * and one from the user's finger.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useRef } from 'react';
import { Animated, PanResponder, View } from 'react-native';
import type { Explanations } from '../../../api/records/products';
import {
  Button,
  IconSvg,
  NavigationService,
  PageVideo,
  palette,
  AtomicStyles as s,
  Text,
} from '../../../ComponentLibrary';
import type { Playing } from './Gallery';

interface MiniProps {
  address: string;
  /**
   * Changed in place on each time report, without a redraw. The caller must pass the object
   * itself, not a copy, if another player is to go on from here.
   */
  playing: Playing;
  statusBar: number;
  onClose: () => void;
}

/** The product's video goes on beside the text. */
export const MiniPlayer = ({ address, playing, statusBar, onClose }: MiniProps) => (
  <View
    style={[
      s.upa,
      s.right(12),
      s.top_(statusBar + 278),
      s.w(80),
      s.h(124),
      s.radiusA(6),
      s.bgColor('#000'),
    ]}
  >
    <PageVideo
      address={address}
      from={playing.position}
      playing
      muted={playing.muted}
      onTime={(position, length) => Object.assign(playing, { position, length })}
      onEnd={onClose}
      style={[s.w100, s.h100]}
    />
    <Button
      accessibilityLabel="关闭视频"
      onPress={onClose}
      style={[s.upa, s.top(0), s.right(0), s.w(40), s.h(40), s.uae, s.pa(4)]}
    >
      <IconSvg type="iconyixiangshangjiaDanchuangguanbi" width={16} height={16} />
    </Button>
  </View>
);

/** Small moves belong to a tap. */
const enough = 5;

function useDrag() {
  // Refs keep one value and one responder for the component's life. New ones in each draw would
  // lose the button's place and break off a drag.
  const place = useRef(new Animated.ValueXY()).current;
  const pan = useRef(
    PanResponder.create({
      // Takes the larger of the two distances: a move of (3, -6) gives 6 and starts a drag, while
      // (4, 4) gives 4 and leaves the touch to the button inside.
      onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.max(Math.abs(dx), Math.abs(dy)) > enough,
      // Moves the place reached so far into the offset and sets the value to zero. Each gesture
      // counts from 0 again, so after a drag of 30 to the right the next one would otherwise make
      // the button jump back.
      onPanResponderGrant: () => place.extractOffset(),
      onPanResponderMove: (_, { dx, dy }) => place.setValue({ x: dx, y: dy }),
      // Keeps the drag when another view, such as a scrolling list, asks for the touch.
      onPanResponderTerminationRequest: () => false,
    }),
  ).current;
  return { place, handlers: pan.panHandlers };
}

/**
 * Either source is enough, and an empty list of videos doesn't count. The default lets callers
 * pass undefined.
 */
export const hasExplanation = ({ videoList, onePage }: Explanations = {}) =>
  !!videoList?.length || !!onePage;

interface ExplanationProps {
  videos: Explanations;
  statusBar: number;
  /** How far the page has scrolled: the bar that comes must not lie under the button. */
  offset: Animated.Value;
}

/** Leads to the films that explain the product. The user drags it out of the way. */
export function Explanation({ videos, statusBar, offset }: ExplanationProps) {
  const { place, handlers } = useDrag();
  // Moves down with the scrolling: 100 gives 24, and from 200 on it stays at 48. Clamping also
  // keeps it at 0 when the page is pulled beyond its top.
  const translateY = offset.interpolate({
    inputRange: [0, 200],
    outputRange: [0, 48],
    extrapolate: 'clamp',
  });
  return (
    <Animated.View
      {...handlers}
      style={[
        s.upa,
        s.right(12),
        s.top_(statusBar + 52),
        { transform: [{ translateY }, ...place.getTranslateTransform()] },
      ]}
    >
      <Button
        onPress={() => NavigationService.navigate('VideoExplanation', { ...videos })}
        style={[s.w(62), s.h(62), s.radiusA(12), s.uac, s.ujc, s.bgColor('rgba(255,255,255,.92)')]}
      >
        <LinearGradient
          colors={['#2CC4BE', palette.accent]}
          style={[s.w(30), s.h(30), s.radiusA(15), s.uac, s.ujc]}
        >
          <IconSvg type="sslc_start" width={20} height={20} newfill="#fff" />
        </LinearGradient>
        <Text style={[s.mt(3), s.fSize(10), s.lh(13), s.color(palette.ink)]}>商品详解</Text>
      </Button>
    </Animated.View>
  );
}
