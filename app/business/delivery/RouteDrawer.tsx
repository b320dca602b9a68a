import { type ReactNode, useRef, useState } from 'react';
import { type ScrollViewInstance, useWindowDimensions, View } from 'react-native';
import { PageScroll } from '../../components/screen/PageScroll';
import { WebView } from '../../components/WebView';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Retry, Spinner } from '../../core/frames/parts';
import { useAnswer } from '../../core/frames/useAnswer';
import { HostConfig } from '../../core/HostConfig';
import { isAndroid } from '../../core/PlatformFlags';
import { palette } from '../../core/palette';
import type { ShownPage } from '../../platform/WebView';
import { drawer, roomAbove } from './drawer';
import { signatureFor } from './route';
import type { SentPart } from './shipping';

interface Props {
  route: NonNullable<SentPart['route']>;
  /** Lies over the route. */
  card: ReactNode;
  /** In the drawer. */
  children: ReactNode;
}

const sheet = [s.radiusTL(14), s.radiusTR(14), s.mt(-14), s.bgColor('#fff')];

/** The way of a delivery note on the logistics' own page, above a drawer that opens when it is used. */
export function RouteDrawer({ route: { order, system }, card, children }: Props) {
  const window = useWindowDimensions();
  const page = useRef<ShownPage>(null);
  const content = useRef<ScrollViewInstance>(null);
  const [open, setOpen] = useState(false);
  const pulled = useRef(false);
  const signature = useAnswer(`${system} ${order}`, () => signatureFor({ order, system }));

  function move(next: boolean) {
    setOpen(next);
    page.current?.postMessage(`${roomAbove(next, window, isAndroid)}`);
    if (next) setTimeout(() => content.current?.scrollTo({ y: 0 }), 200);
    else content.current?.scrollTo({ y: 0, animated: false });
  }

  const query = [
    `orderNumber=${order}`,
    `systemSource=${system}`,
    `sign=${signature.value}`,
    `defaultHeight=${roomAbove(false, window, isAndroid)}`,
  ].join('&');
  return (
    <>
      <View style={[s.uf1, s.uof]}>
        <View style={[s.upa, s.top(100), s.left(0), s.right(0), s.h(600)]}>
          {signature.value !== undefined ? (
            <WebView
              refs={page}
              source={{ uri: `${HostConfig.routePageBase}/route/index.html#/?${query}` }}
            />
          ) : signature.failure ? (
            <Retry message={signature.failure} load={signature.reload} />
          ) : (
            <Spinner />
          )}
        </View>
        {card}
      </View>
      <View style={[s.h_(open ? drawer.high : drawer.low), s.uof, ...sheet]}>
        <Button
          accessibilityLabel={open ? '收起发货单' : '展开发货单'}
          onPress={() => move(!open)}
          style={[s.h(16), s.uac, s.ujc]}
        >
          <View style={[s.w(36), s.h(4), s.radiusA(2), s.bgColor(palette.line)]} />
        </Button>
        <PageScroll
          ref={content}
          scrollEventThrottle={16}
          onScrollBeginDrag={({ nativeEvent }) => {
            pulled.current = isAndroid && open && nativeEvent.contentOffset.y === 0;
          }}
          onScrollEndDrag={({ nativeEvent }) => {
            if (pulled.current && open && nativeEvent.contentOffset.y === 0) move(false);
          }}
          onScroll={({ nativeEvent: { contentOffset } }) => {
            if (!open && contentOffset.y > 0) move(true);
            if (open && contentOffset.y < 0) move(false);
          }}
        >
          {/* A little higher than the low drawer, so that it can be drawn up. */}
          <View style={!open && s.h(110)}>{children}</View>
        </PageScroll>
      </View>
      <View style={[s.h(30), s.bgColor('#fff')]} />
    </>
  );
}
