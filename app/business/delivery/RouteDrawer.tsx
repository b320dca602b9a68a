import { type ReactNode, useRef, useState } from 'react';
import { type ScrollViewInstance, useWindowDimensions, View } from 'react-native';
import { PageScroll } from '../../components/screen/PageScroll';
import { WebView } from '../../components/WebView';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Retry, Spinner } from '../../core/frames/loadStates';
import { useAnswer } from '../../core/frames/useAnswer';
import { HostConfig } from '../../core/HostConfig';
import { isAndroid } from '../../core/PlatformFlags';
import { palette } from '../../core/palette';
import type { ShownPage } from '../../platform/WebView';
import { loadSignature } from './loadRoute';
import { drawer, routeHeight } from './routeHeight';
import type { ShippedPart } from './shipping';

interface Props {
  route: NonNullable<ShippedPart['route']>;
  /** Shown over the route. */
  card: ReactNode;
  children: ReactNode;
}

const sheet = [s.radiusTL(14), s.radiusTR(14), s.mt(-14), s.bgColor('#fff')];

/**
 * The route of a delivery note on the logistics' own page, above a drawer that opens when the user
 * scrolls it.
 */
export function RouteDrawer({ route: { order, system }, card, children }: Props) {
  const window = useWindowDimensions();
  const page = useRef<ShownPage>(null);
  const content = useRef<ScrollViewInstance>(null);
  const [open, setOpen] = useState(false);
  const startedAtTop = useRef(false);
  const signature = useAnswer(`${system} ${order}`, () => loadSignature({ order, system }));

  function moveDrawer(isOpen: boolean) {
    setOpen(isOpen);
    page.current?.postMessage(`${routeHeight(isOpen, window, isAndroid)}`);
    if (isOpen) setTimeout(() => content.current?.scrollTo({ y: 0 }), 200);
    else content.current?.scrollTo({ y: 0, animated: false });
  }

  const query = [
    `orderNumber=${order}`,
    `systemSource=${system}`,
    `sign=${signature.value}`,
    `defaultHeight=${routeHeight(false, window, isAndroid)}`,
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
      <View style={[s.h_(open ? drawer.open : drawer.closed), s.uof, ...sheet]}>
        <Button
          accessibilityLabel={open ? '收起发货单' : '展开发货单'}
          onPress={() => moveDrawer(!open)}
          style={[s.h(16), s.uac, s.ujc]}
        >
          <View style={[s.w(36), s.h(4), s.radiusA(2), s.bgColor(palette.line)]} />
        </Button>
        <PageScroll
          ref={content}
          scrollEventThrottle={16}
          onScrollBeginDrag={({ nativeEvent }) => {
            startedAtTop.current = isAndroid && open && nativeEvent.contentOffset.y === 0;
          }}
          onScrollEndDrag={({ nativeEvent }) => {
            if (startedAtTop.current && open && nativeEvent.contentOffset.y === 0)
              moveDrawer(false);
          }}
          onScroll={({ nativeEvent: { contentOffset } }) => {
            if (!open && contentOffset.y > 0) moveDrawer(true);
            if (open && contentOffset.y < 0) moveDrawer(false);
          }}
        >
          {/* Slightly higher than the closed drawer, so that it can be scrolled. */}
          <View style={!open && s.h(110)}>{children}</View>
        </PageScroll>
      </View>
      <View style={[s.h(30), s.bgColor('#fff')]} />
    </>
  );
}
