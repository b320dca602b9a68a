import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import {
  type ColorValue,
  type ImageSourcePropType,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';
import { AtomicStyles as s } from '../core/AtomicStyles';
import { Image } from '../core/controls/Image';
import { Text } from '../core/controls/Text';
import { palette } from '../core/palette';

interface Props {
  title: string;
  imgHeadSource?: ImageSourcePropType;
  /** The head's colours from left to right. */
  colors?: [ColorValue, ColorValue];
  height?: number;
  subTitle?: string;
  subTitleColor?: string;
  /** Short red text at the right, such as a status. */
  rightCon?: string;
  /** Small outlined tag at the right. */
  discountTypeName?: string;
  /** For the whole card. */
  pStyle?: StyleProp<ViewStyle>;
  /** For the body. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const cyan: [ColorValue, ColorValue] = ['#E1F8F8', '#ffffff'];

const Tag = ({ name }: { name: string }) => (
  <View style={[s.ml(8), s.plr(4), s.ptb(1), s.ba(0.5), s.radiusA(2), s.bdColor('#FC5260')]}>
    <Text style={[s.fSize(10), s.color('#FC5260')]}>{name}</Text>
  </View>
);

/**
 * A section of a page: a white card under a coloured head.
 * @deprecated Use `Card`.
 */
export function ComTitle(props: Props) {
  const { title, imgHeadSource, colors = cyan, subTitle, subTitleColor = '#777' } = props;
  const { height = subTitle ? 82 : 58, rightCon, discountTypeName, pStyle, style } = props;
  return (
    <View style={[s.bgColor('#fff'), s.radiusA(10), s.mt(12), s.mlr(8), pStyle]}>
      {/* The body overlaps the bottom of the head, so the head's texts keep a distance from it. */}
      <LinearGradient
        colors={colors}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={[s.h(height), s.radiusA(10), s.plr(12), s.pb(14), s.ujc]}
      >
        <View style={[s.udr, s.uac]}>
          {imgHeadSource && <Image source={imgHeadSource} style={[s.w(24), s.h(24), s.mr(6)]} />}
          <Text
            accessibilityRole="header"
            numberOfLines={1}
            style={[s.uf1, s.fSize(17), s.fWeight('500'), s.color(palette.ink)]}
          >
            {title}
          </Text>
          {!!rightCon && (
            <Text style={[s.ml(8), s.fSize(14), s.color(palette.alert)]}>{rightCon}</Text>
          )}
          {!!discountTypeName && <Tag name={discountTypeName} />}
        </View>
        {!!subTitle && (
          <Text numberOfLines={2} style={[s.mt(4), s.fSize(10), s.color(subTitleColor)]}>
            {subTitle}
          </Text>
        )}
      </LinearGradient>
      <View style={[s.bgColor('#fff'), s.radiusA(10), s.mt(-14), style]}>{props.children}</View>
    </View>
  );
}
