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
import { PopupBoundary } from './PopupBoundary';
import { AroundPopup } from './popups';
import { isImpatientTap } from './SecondTap';
import { useDismissal } from './useDismissal';
import { useEntrance } from './useEntrance';
import { useScreenReader } from './useScreenReader';

export interface ModalProps {
  visible: boolean;
  /** Called for the back key and Escape and, with `maskClosable`, for a press outside. */
  onClose?: () => void;
  maskClosable?: boolean;
  /** Shows a panel at the edge from which it slides in. By default the content fills the screen. */
  popup?: boolean;
  /** Centres the content on the screen. */
  usepopup?: boolean;
  animationType?: 'none' | 'fade' | 'slide-up' | 'slide-down' | 'slide-left' | 'slide-right';
  style?: StyleProp<ViewStyle>;
  /** The name for screen readers. */
  title?: string;
  children?: ReactNode;
}

interface Edge {
  /** Moves the panel to its edge. `x` and `y`: the distance over which it slides in. */
  alignment: StyleProp<ViewStyle>;
  x?: number;
  y?: number;
  shape?: StyleProp<ViewStyle>;
}

/** Lets a sheet shrink, because most are higher than the space above the keyboard. */
export const shrinks = { flexShrink: 1 };

const edges: Record<string, Edge> = {
  'slide-up': { alignment: s.uje, y: s.winh / 2, shape: [s.radiusTL(12), s.radiusTR(12), s.uof] },
  'slide-down': { alignment: s.ujs, y: -s.winh / 2 },
  'slide-left': { alignment: [s.udr, s.uje], x: s.winw },
  'slide-right': { alignment: [s.udr, s.ujs], x: -s.winw },
};

function Layer(props: ModalProps) {
  const { popup, usepopup, animationType = 'slide-up', maskClosable, onClose, style } = props;
  const { popup: registered, dialog } = useDismissal(onClose, 'popup');
  const screenReaderProps = useScreenReader(registered, dialog, props.title);
  const progress = useEntrance(animationType !== 'none');
  const edge = edges[animationType];
  const top = use(SafeAreaInsetsContext)?.top ?? 0;
  const slideFrom = (distance = 0) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [distance, 0] });
  return (
    <View
      {...screenReaderProps}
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
          onPress={() => maskClosable && !isImpatientTap() && onClose?.()}
        />
      </Animated.View>
      <AboveKeyboard
        pointerEvents="box-none"
        // Above the keyboard, a high sheet would otherwise extend behind the status bar.
        style={[
          s.uf1,
          popup ? [edge?.alignment, !!edge?.y && s.pt_(top)] : usepopup && [s.uac, s.ujc],
        ]}
      >
        <Animated.View
          pointerEvents={popup ? 'auto' : 'box-none'}
          style={[
            popup ? [s.bgColor('#fff'), shrinks, edge?.shape] : !usepopup && s.uf1,
            style,
            edge
              ? {
                  transform: [{ translateX: slideFrom(edge.x) }, { translateY: slideFrom(edge.y) }],
                }
              : { opacity: progress },
          ]}
        >
          <AroundPopup value={registered}>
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
      <PopupBoundary close={props.onClose}>
        <Layer {...props} />
      </PopupBoundary>
    </AbovePages>
  );
