import { Animated, View } from 'react-native';
import {
  Button,
  IconSvg,
  NavigationService,
  palette,
  AtomicStyles as s,
  Text,
} from '../../../ComponentLibrary';
import { type ProductSection, sections } from './sections';

interface Props {
  /** The page's scroll offset. */
  offset: Animated.Value;
  /** False at the top of the page, where the header is transparent and takes no taps. */
  visible: boolean;
  statusBar: number;
  tabs: ProductSection[];
  active: ProductSection;
  onTab: (section: ProductSection) => void;
}

/** Opacity that changes during the first 200 px of scrolling. */
const fade = (offset: Animated.Value, opacity: [number, number]) =>
  offset.interpolate({ inputRange: [0, 200], outputRange: opacity, extrapolate: 'clamp' });

/** Back button that is always visible. Its dark circle fades out while the header fades in. */
export const BackButton = ({ offset, statusBar }: Pick<Props, 'offset' | 'statusBar'>) => (
  <Button
    accessibilityLabel="返回"
    onPress={NavigationService.goBack}
    style={[s.upa, s.left(0), s.top_(statusBar), s.w(44), s.h(44), s.uac, s.ujc]}
  >
    <Animated.View
      style={[
        s.w(28),
        s.h(28),
        s.radiusA(14),
        s.uac,
        s.ujc,
        s.bgColor('rgba(0,0,0,.4)'),
        { opacity: fade(offset, [1, 0]) },
      ]}
    >
      <IconSvg type="new_go_back_no_background_icon_white" width={16} height={16} />
    </Animated.View>
  </Button>
);

/** Header that fades in when the page is scrolled. */
export function ProductHeader({ offset, visible, statusBar, tabs, active, onTab }: Props) {
  return (
    <Animated.View
      pointerEvents={visible ? 'auto' : 'none'}
      aria-hidden={!visible}
      style={[
        s.upa,
        s.top(0),
        s.left(0),
        s.right(0),
        s.pt_(statusBar),
        s.bgColor('#fff'),
        s.bb(0.5),
        s.bdColor('#EEE'),
        { opacity: fade(offset, [0, 1]) },
      ]}
    >
      <View style={[s.udr, s.uac, s.h(44), s.pr(12)]}>
        <View style={[s.w(44), s.uac]}>
          <IconSvg type="iconicBack" width={18} height={18} />
        </View>
        <Button
          onPress={() => NavigationService.navigate('Search')}
          style={[s.uf1, s.h(34), s.plr(12), s.udr, s.uac, s.radiusA(17), s.bgColor(palette.chip)]}
        >
          <IconSvg type="iconsousuo2" width={15} height={15} />
          <Text style={[s.ml(6), s.fSize(13), s.color(palette.muted)]}>请输入关键字</Text>
        </Button>
      </View>
      <View role="tablist" style={[s.udr, s.h(44)]}>
        {tabs.map(tab => {
          const isActive = tab === active;
          return (
            <Button
              key={tab}
              role="tab"
              aria-selected={isActive}
              onPress={() => onTab(tab)}
              style={[s.uf1, s.uac, s.ujc]}
            >
              <Text
                style={[
                  s.fSize(14),
                  s.fWeight(isActive ? '600' : '400'),
                  s.color(isActive ? palette.accent : palette.body),
                ]}
              >
                {sections[tab]}
              </Text>
              <View
                style={[
                  s.w(20),
                  s.h(3),
                  s.mt(4),
                  s.radiusA(2),
                  s.bgColor(isActive ? palette.accent : 'transparent'),
                ]}
              />
            </Button>
          );
        })}
      </View>
    </Animated.View>
  );
}
