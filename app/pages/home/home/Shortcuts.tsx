import { type ImageSourcePropType, type StyleProp, View, type ViewStyle } from 'react-native';
import {
  Button,
  Image,
  NavigationService,
  palette,
  AtomicStyles as s,
  Text,
} from '../../../ComponentLibrary';
import type { Target } from '../../../core/NavigationService';
import { remotePicture } from '../../../core/remotePicture';
import conditioner from '../../../images/home/conditioner.png';
import fridge from '../../../images/home/fridge.png';

interface Props extends Target {
  name: string;
  picture: ImageSourcePropType;
  style: StyleProp<ViewStyle>;
}

/** The name is visible until the picture is loaded. */
const Shortcut = ({ name, picture, style, route, params }: Props) => (
  <Button
    accessibilityLabel={name}
    onPress={() => NavigationService.open(route, params)}
    style={[s.radiusA(10), s.bgColor('#E3F3F5'), style]}
  >
    <Text
      style={[s.upa, s.top(14), s.left(12), s.fSize(16), s.fWeight('600'), s.color(palette.ink)]}
    >
      {name}
    </Text>
    <Image source={picture} resizeMode="stretch" style={[s.w100, s.h100]} />
  </Button>
);

const purchaseLink = (type: string) =>
  ({ name: type, route: 'procurement', params: { type } }) as const;

/** Links to the pages for the most important purchases. */
export const Shortcuts = () => (
  <View style={[s.mlr(10), s.mt(12)]}>
    <Shortcut
      name="活动专区"
      route="Activity"
      picture={remotePicture('activities')}
      style={s.h(72)}
    />
    <View style={[s.udr, s.ujb, s.mt(8)]}>
      <Shortcut
        {...purchaseLink('电视')}
        picture={remotePicture('tv')}
        style={[s.w(174), s.h(180)]}
      />
      <View style={s.ujb}>
        <Shortcut {...purchaseLink('空调')} picture={conditioner} style={[s.w(173), s.h(86)]} />
        <Shortcut {...purchaseLink('冰箱')} picture={fridge} style={[s.w(173), s.h(86)]} />
      </View>
    </View>
  </View>
);
