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
import type { Playback } from './Gallery';

interface MiniPlayerProps {
  url: string;
  playback: Playback;
  statusBar: number;
  onClose: () => void;
}

/** Small player that continues the product's video while the user reads on. */
export const MiniPlayer = ({ url, playback, statusBar, onClose }: MiniPlayerProps) => (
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
      address={url}
      from={playback.position}
      playing
      muted={playback.muted}
      onTime={(position, length) => Object.assign(playback, { position, length })}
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

/** Shorter movements count as taps. */
const minDragDistance = 5;

function useDrag() {
  const position = useRef(new Animated.ValueXY()).current;
  const pan = useRef(
    PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) =>
        Math.max(Math.abs(dx), Math.abs(dy)) > minDragDistance,
      onPanResponderGrant: () => position.extractOffset(),
      onPanResponderMove: (_, { dx, dy }) => position.setValue({ x: dx, y: dy }),
      onPanResponderTerminationRequest: () => false,
    }),
  ).current;
  return { position, handlers: pan.panHandlers };
}

export const hasExplanation = ({ videoList, onePage }: Explanations = {}) =>
  !!videoList?.length || !!onePage;

interface ExplanationButtonProps {
  videos: Explanations;
  statusBar: number;
  /** The page's scroll offset. The button moves down when the header appears. */
  offset: Animated.Value;
}

/** Opens the videos that explain the product. Users can drag the button out of the way. */
export function ExplanationButton({ videos, statusBar, offset }: ExplanationButtonProps) {
  const { position, handlers } = useDrag();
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
        { transform: [{ translateY }, ...position.getTranslateTransform()] },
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
