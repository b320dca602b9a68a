import { type ReactNode, use } from 'react';
import {
  Animated,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { AtomicStyles as s } from '../AtomicStyles';
import { AboveKeyboard } from './AboveKeyboard';
import { AboveSystemBar } from './AboveSystemBar';
import { AbovePages } from './layers';
import { AroundPopup } from './popups';
import { useDismissal } from './useDismissal';
import { useEntrance } from './useEntrance';
import { useReading } from './useReading';

export interface ModalProps {
  visible: boolean;
  /** The user wants it closed: the back key or Escape, and a press outside with `maskClosable`. */
  onClose?: () => void;
  maskClosable?: boolean;
  /** A panel at the edge that it slides in from; otherwise the content has the whole screen. */
  popup?: boolean;
  /** Centres content that covers the whole screen. */
  usepopup?: boolean;
  animationType?: 'none' | 'fade' | 'slide-up' | 'slide-down' | 'slide-left' | 'slide-right';
  style?: StyleProp<ViewStyle>;
  /** What a screen reader calls it. */
  title?: string;
  children?: ReactNode;
}

interface Edge {
  /** A panel's edge of the screen, and the direction from which it slides in. */
  place: StyleProp<ViewStyle>;
  x?: number;
  y?: number;
  shape?: StyleProp<ViewStyle>;
}

/** Above the keyboard there is less room than most sheets are high. */
export const shrinks = { flexShrink: 1 };

const edges: Record<string, Edge> = {
  'slide-up': { place: s.uje, y: s.winh / 2, shape: [s.radiusTL(12), s.radiusTR(12), s.uof] },
  'slide-down': { place: s.ujs, y: -s.winh / 2 },
  'slide-left': { place: [s.udr, s.uje], x: s.winw },
  'slide-right': { place: [s.udr, s.ujs], x: -s.winw },
};

function Layer(props: ModalProps) {
  const { popup, usepopup, animationType = 'slide-up', maskClosable, onClose, style } = props;
  const { popup: own, dialog } = useDismissal(onClose, 'popup');
  const reading = useReading(own, dialog, props.title);
  const progress = useEntrance(animationType !== 'none');
  const edge = edges[animationType];
  const top = use(SafeAreaInsetsContext)?.top ?? 0;
  const coming = (distance = 0) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [distance, 0] });
  return (
    <View
      {...reading}
      ref={dialog}
      role="dialog"
      aria-modal
      aria-label={props.title}
      style={[StyleSheet.absoluteFill, s.uof]}
    >
      <Animated.View
        style={[StyleSheet.absoluteFill, s.bgColor('rgba(0,0,0,.5)'), { opacity: progress }]}
      >
        <Pressable
          aria-hidden
          tabIndex={-1}
          style={s.uf1}
          onPress={() => maskClosable && onClose?.()}
        />
      </Animated.View>
      <AboveKeyboard
        pointerEvents="box-none"
        // Above the keyboard a high sheet would reach behind the clock.
        style={[s.uf1, popup ? [edge?.place, !!edge?.y && s.pt_(top)] : usepopup && [s.uac, s.ujc]]}
      >
        <Animated.View
          pointerEvents={popup ? 'auto' : 'box-none'}
          style={[
            popup ? [s.bgColor('#fff'), shrinks, edge?.shape] : !usepopup && s.uf1,
            style,
            edge
              ? { transform: [{ translateX: coming(edge.x) }, { translateY: coming(edge.y) }] }
              : { opacity: progress },
          ]}
        >
          <AroundPopup value={own}>
            {popup ? <AboveSystemBar>{props.children}</AboveSystemBar> : props.children}
          </AroundPopup>
        </Animated.View>
      </AboveKeyboard>
    </View>
  );
}

export const ModalFrame = (props: ModalProps) =>
  props.visible && (
    <AbovePages>
      <Layer {...props} />
    </AbovePages>
  );
