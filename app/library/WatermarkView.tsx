import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AtomicStyles as s } from '../core/AtomicStyles';
import { Text } from '../core/controls/Text';

interface Props {
  text: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const marks = Array.from({ length: 24 }, (_, index) => index);

/** Repeats a pale text over its content, so that screenshots show where they come from. */
export const WatermarkView = ({ text, style, children }: Props) => (
  <View style={[s.uof, style]}>
    {children}
    <View aria-hidden pointerEvents="none" style={[StyleSheet.absoluteFill, s.udr, s.uWrap]}>
      {marks.map(index => (
        <View key={index} style={[s.wRatio(50), s.h(90), s.uac, s.ujc]}>
          <Text
            style={[s.fSize(13), s.color('rgba(0,0,0,.08)'), { transform: [{ rotate: '-20deg' }] }]}
          >
            {text}
          </Text>
        </View>
      ))}
    </View>
  </View>
);
