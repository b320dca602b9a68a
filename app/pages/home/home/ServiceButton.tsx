import { useMemo, useRef } from 'react';
import { Animated, PanResponder, View } from 'react-native';
import {
  Button,
  IconSvg,
  Image,
  NavigationService,
  palette,
  AtomicStyles as s,
  Text,
} from '../../../ComponentLibrary';
import type { RouteName } from '../../../core/NavigationService';
import { open } from '../../../core/popups/open';
import { Sheet } from '../../../core/popups/Sheet';
import { remotePicture } from '../../../core/remotePicture';
import { settings } from '../../../core/settings';
import logo from '../../../images/home/service.png';
import { dialler } from '../../../platform/dialler';

const { service, complaints, logistics } = settings.hotlines;
const hotlines = [
  { name: '商家服务专线', number: service, icon: 'service' },
  { name: '商家投诉专线', number: complaints, icon: 'support_icon' },
  { name: '商家物流热线', number: logistics, icon: 'iconmendianliebiao_dianhua' },
].filter(({ number }) => number);

const links: { name: string; icon: string; route: RouteName }[] = [
  { name: '问题回复', icon: 'menu_Survey', route: 'ProblemFeedback' },
  { name: '问题反馈', icon: 'menu_ProblemFeedback', route: 'ProblemCreation' },
];

const Services = ({ leaveTo }: { leaveTo: (route: RouteName) => void }) => (
  <View style={s.pt(4)}>
    {hotlines.map(({ name, number, icon }) => (
      <Button
        key={name}
        onPress={() => dialler.call(number)}
        style={[s.udr, s.uac, s.h(68), s.mb(8), s.plr(12), s.radiusA(10), s.bgColor(palette.panel)]}
      >
        <IconSvg type={icon} width={26} height={26} newfill={palette.accent} />
        <View style={[s.uf1, s.ml(12)]}>
          <Text style={[s.fSize(14), s.fWeight('500'), s.color(palette.ink)]}>
            {name}
            {'  '}
            <Text style={s.color(palette.accent)}>{number}</Text>
          </Text>
          <Text style={[s.mt(4), s.fSize(11), s.color(palette.muted)]}>
            服务时间：周一至周日 8:00-20:00
          </Text>
        </View>
        <IconSvg type="index_jiantou" width={12} height={12} />
      </Button>
    ))}
    <View style={[s.udr, s.mt(8)]}>
      {links.map(({ name, icon, route }) => (
        <Button key={name} onPress={() => leaveTo(route)} style={[s.uf1, s.uac, s.ptb(6)]}>
          <IconSvg type={icon} width={40} height={40} />
          <Text style={[s.mt(6), s.fSize(13), s.color(palette.ink)]}>{name}</Text>
        </Button>
      ))}
    </View>
  </View>
);

const showServices = () =>
  open(close => (
    <Sheet
      visible
      title="请选择服务类型"
      picture={remotePicture('service')}
      onClose={() => close()}
    >
      <Services
        leaveTo={route => {
          close();
          NavigationService.open(route);
        }}
      />
    </Sheet>
  ));

/** Shorter movements count as taps. */
const minDragDistance = 5;

/** Lets users move the button away from what they are reading. */
function useDragging() {
  const position = useRef(new Animated.ValueXY()).current;
  /** Browsers also report a click at the end of a drag. */
  const wasDragged = useRef(false);
  const handlers = useMemo(() => {
    /** How far the finger had moved when the drag was recognised. */
    let startOffset = { x: 0, y: 0 };
    return PanResponder.create({
      onStartShouldSetPanResponderCapture() {
        wasDragged.current = false;
        return false;
      },
      onMoveShouldSetPanResponderCapture(_, { dx, dy }) {
        startOffset = { x: dx, y: dy };
        return Math.abs(dx) > minDragDistance || Math.abs(dy) > minDragDistance;
      },
      onPanResponderGrant() {
        wasDragged.current = true;
        position.extractOffset();
      },
      onPanResponderMove: (_, { dx, dy }) =>
        position.setValue({ x: startOffset.x + dx, y: startOffset.y + dy }),
      onPanResponderRelease: () => position.flattenOffset(),
      onPanResponderTerminate: () => position.flattenOffset(),
    }).panHandlers;
  }, [position]);
  return { position, handlers, wasDragged };
}

/** A button that opens the hotlines and forms of the dealer service. */
export function ServiceButton() {
  const { position, handlers, wasDragged } = useDragging();
  return (
    <Animated.View
      {...handlers}
      style={[
        s.upa,
        s.right(10),
        s.bottom(68),
        { touchAction: 'none' } as object,
        { transform: position.getTranslateTransform() },
      ]}
    >
      <Button accessibilityLabel="客服" onPress={() => wasDragged.current || void showServices()}>
        <Image source={logo} style={[s.w(62), s.h(62)]} />
      </Button>
    </Animated.View>
  );
}
