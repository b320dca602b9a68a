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
  /** How far the page has scrolled. */
  offset: Animated.Value;
  /** It has scrolled at all: the bar may be pressed. */
  shown: boolean;
  statusBar: number;
  tabs: ProductSection[];
  active: ProductSection;
  onTab: (section: ProductSection) => void;
}

/** Between the top of the page and one screen further down. */
const faded = (offset: Animated.Value, opacity: [number, number]) =>
  offset.interpolate({ inputRange: [0, 200], outputRange: opacity, extrapolate: 'clamp' });

/** The way back, whatever the page shows: its dark ground goes as the bar comes. */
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
        { opacity: faded(offset, [1, 0]) },
      ]}
    >
      <IconSvg type="new_go_back_no_background_icon_white" width={16} height={16} />
    </Animated.View>
  </Button>
);

/** Appears over the page as it scrolls. */
export function ProductHeader({ offset, shown, statusBar, tabs, active, onTab }: Props) {
  return (
    <Animated.View
      pointerEvents={shown ? 'auto' : 'none'}
      aria-hidden={!shown}
      style={[
        s.upa,
        s.top(0),
        s.left(0),
        s.right(0),
        s.pt_(statusBar),
        s.bgColor('#fff'),
        s.bb(0.5),
        s.bdColor('#EEE'),
        { opacity: faded(offset, [0, 1]) },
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
          const on = tab === active;
          return (
            <Button
              key={tab}
              role="tab"
              aria-selected={on}
              onPress={() => onTab(tab)}
              style={[s.uf1, s.uac, s.ujc]}
            >
              <Text
                style={[
                  s.fSize(14),
                  s.fWeight(on ? '600' : '400'),
                  s.color(on ? palette.accent : palette.body),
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
                  s.bgColor(on ? palette.accent : 'transparent'),
                ]}
              />
            </Button>
          );
        })}
      </View>
    </Animated.View>
  );
}
