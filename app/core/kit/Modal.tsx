import {
  NavigationContext,
  NavigationProvider,
  NavigationRouteContext,
} from '@react-navigation/native';
import { type ReactNode, useCallback, useContext, useSyncExternalStore } from 'react';
import {
  Animated,
  KeyboardAvoidingView,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { AtomicStyles as s } from '../AtomicStyles';
import { isIOS } from '../PlatformFlags';
import { Over } from './layers';
import { useDismissal } from './useDismissal';
import { useEntrance } from './useEntrance';

export interface ModalProps {
  visible: boolean;
  /** The user wants it closed: the back key or Escape, and a press outside with `maskClosable`. */
  onClose?: () => void;
  maskClosable?: boolean;
  /** A panel at the edge that it slides in from; otherwise the content has the whole screen. */
  popup?: boolean;
  /** Content over the whole screen stands in its middle. */
  usepopup?: boolean;
  animationType?: 'none' | 'fade' | 'slide-up' | 'slide-down' | 'slide-left' | 'slide-right';
  style?: StyleProp<ViewStyle>;
  /** What a screen reader calls it. */
  title?: string;
  children?: ReactNode;
}

interface Edge {
  /** Where a panel stands, and from where it comes. */
  place: StyleProp<ViewStyle>;
  x?: number;
  y?: number;
  shape?: StyleProp<ViewStyle>;
}

const edges: Record<string, Edge> = {
  'slide-up': { place: s.uje, y: s.winh / 2, shape: [s.radiusTL(12), s.radiusTR(12), s.uof] },
  'slide-down': { place: s.ujs, y: -s.winh / 2 },
  'slide-left': { place: [s.udr, s.uje], x: s.winw },
  'slide-right': { place: [s.udr, s.ujs], x: -s.winw },
};

function Layer(props: ModalProps) {
  const { popup, usepopup, animationType = 'slide-up', maskClosable, onClose, style } = props;
  const dialog = useDismissal(onClose);
  const progress = useEntrance(animationType !== 'none');
  const edge = edges[animationType];
  const coming = (distance = 0) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [distance, 0] });
  return (
    <View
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
      <KeyboardAvoidingView
        behavior="padding"
        enabled={isIOS}
        pointerEvents="box-none"
        style={[s.uf1, popup ? edge?.place : usepopup && [s.uac, s.ujc]]}
      >
        <Animated.View
          pointerEvents={popup ? 'auto' : 'box-none'}
          style={[
            popup ? [s.bgColor('#fff'), edge?.shape] : !usepopup && s.uf1,
            style,
            edge
              ? { transform: [{ translateX: coming(edge.x) }, { translateY: coming(edge.y) }] }
              : { opacity: progress },
          ]}
        >
          {props.children}
        </Animated.View>
      </KeyboardAvoidingView>
    </View>
  );
}

/** A popup belongs to its screen: it isn't seen over the sign-in page that an ended login opens. */
function useScreen() {
  const navigation = useContext(NavigationContext);
  const route = useContext(NavigationRouteContext);
  const watch = useCallback(
    (changed: () => void) => {
      const releases = [
        navigation?.addListener('focus', changed),
        navigation?.addListener('blur', changed),
      ];
      return () => {
        for (const release of releases) release?.();
      };
    },
    [navigation],
  );
  const focused = useSyncExternalStore(watch, () => navigation?.isFocused() ?? true);
  return { focused, screen: navigation && route && { navigation, route } };
}

function Shown(props: ModalProps) {
  const { focused, screen } = useScreen();
  if (!focused) return null;
  const layer = <Layer {...props} />;
  return (
    // What is drawn over the app stands outside the screen, whose navigation it still needs.
    <Over>{screen ? <NavigationProvider {...screen}>{layer}</NavigationProvider> : layer}</Over>
  );
}

export const Modal = (props: ModalProps) => (props.visible ? <Shown {...props} /> : null);
