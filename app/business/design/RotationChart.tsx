import { useRef } from 'react';
import { View } from 'react-native';
import type { Id } from '../../api/records/common';
import { EmptyData } from '../../components/EmptyData';
import { FocusAwareStatusBar } from '../../components/FocusAwareStatusBar';
import { TopScroll } from '../../components/screen/TopScroll';
import { useReturn } from '../../components/screen/useReturn';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Detail, type DetailRef } from '../../core/frames/Detail';
import { useStoreState } from '../../core/store';
import { Visitor } from '../notLogin/Gate';
import type { RenderSwiper } from './blocks';
import { DesignBlocks } from './DesignBlocks';
import { type Design, designList, isHomeCarousel, loadDesign } from './load';

interface Props {
  /** One design; without it the dealer's first. */
  id?: Id;
  /** Stands in a page that scrolls; without an id it then is the home carousel. */
  notShowTab?: boolean;
  /** The dealer has no home carousel. */
  err?: () => void;
  /** The host has the ground and the status bar. */
  isHome?: boolean;
  /** Draws carousels in the host's own way. */
  render?: RenderSwiper;
}

const none: Design = { shown: [] };

async function load({ id, notShowTab, err }: Props): Promise<Design> {
  if (id) return loadDesign(id);
  const list = await designList();
  if (!notShowTab) {
    const halls = list.filter(design => !isHomeCarousel(design));
    return halls[0] ? loadDesign(halls[0].id, halls) : none;
  }
  const carousel = list.find(isHomeCarousel);
  if (carousel) return loadDesign(carousel.id, list);
  err?.();
  return none;
}

const Nothing = () => (
  <View style={[s.uf1, s.minh(320)]}>
    <EmptyData type="当前暂无活动" style={[s.w100, s.h100]} />
  </View>
);

function Designed(props: Props) {
  const { notShowTab, render } = props;
  const iosheight = useStoreState(({ userModel }) => userModel.iosheight);
  const detail = useRef<DetailRef<Design>>(null);
  const before = useRef<Design>(undefined);
  useReturn(() => detail.current?.reload());

  /** What is on the page stays when a later load fails. */
  async function keep() {
    const design = await load(props).catch(error => {
      if (!before.current) throw error;
      return before.current;
    });
    before.current = design;
    return design;
  }

  const draw = (design: Design) => (
    <DesignBlocks
      design={design}
      render={render}
      showDesign={id => <RotationChart id={id} notShowTab isHome />}
    />
  );
  return (
    <Detail<Design>
      ref={detail}
      getData={keep}
      render={design => {
        if (!design.shown.length) return <Nothing />;
        if (notShowTab) return draw(design);
        return (
          <TopScroll from={props.id ? 0 : 300} contentStyle={[s.pt_(iosheight + 16), s.pb(24)]}>
            {draw(design)}
          </TopScroll>
        );
      }}
    />
  );
}

/** A page that the maker's staff composed for its dealers. */
export function RotationChart(props: Props) {
  const signedIn = useStoreState(({ userModel }) => !!userModel.ssoLoginToken);
  const { notShowTab, isHome } = props;
  return (
    <View style={[!notShowTab && s.uf1, !isHome && s.bgColor('#fff')]}>
      {!isHome && <FocusAwareStatusBar barStyle="dark-content" backgroundColor="#fff" />}
      {signedIn ? <Designed key={props.id} {...props} /> : <Visitor />}
    </View>
  );
}
