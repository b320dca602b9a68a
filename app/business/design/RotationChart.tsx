import { useRef } from 'react';
import { View } from 'react-native';
import type { Id } from '../../api/records/common';
import { EmptyData } from '../../components/EmptyData';
import { FocusAwareStatusBar } from '../../components/FocusAwareStatusBar';
import { TopScroll } from '../../components/screen/TopScroll';
import { useOnReturn } from '../../components/screen/useOnReturn';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Detail, type DetailRef } from '../../core/frames/Detail';
import { useStoreState } from '../../core/store';
import { Visitor } from '../notLogin/Gate';
import type { RenderSwiper } from './blocks';
import { DesignBlocks } from './DesignBlocks';
import { type Design, designList, isHomeCarousel, loadDesign } from './load';

interface Props {
  /** Default: the dealer's first design. */
  id?: Id;
  /** For pages that scroll by themselves. Without an `id`, they get the home carousel. */
  notShowTab?: boolean;
  /** Called if the dealer has no home carousel. */
  err?: () => void;
  /** The surrounding page draws background and status bar. */
  isHome?: boolean;
  /** Draws the carousels. Default: the usual ones. */
  render?: RenderSwiper;
}

const emptyDesign: Design = { shown: [] };

async function load({ id, notShowTab, err }: Props): Promise<Design> {
  if (id) return loadDesign(id);
  const list = await designList();
  if (!notShowTab) {
    const pageDesigns = list.filter(design => !isHomeCarousel(design));
    return pageDesigns[0] ? loadDesign(pageDesigns[0].id, pageDesigns) : emptyDesign;
  }
  const carousel = list.find(isHomeCarousel);
  if (carousel) return loadDesign(carousel.id, list);
  err?.();
  return emptyDesign;
}

const NoDesign = () => (
  <View style={[s.uf1, s.minh(320)]}>
    <EmptyData type="当前暂无活动" style={[s.w100, s.h100]} />
  </View>
);

function LoadedDesign(props: Props) {
  const { notShowTab, render } = props;
  const iosheight = useStoreState(({ userModel }) => userModel.iosheight);
  const detail = useRef<DetailRef<Design>>(null);
  const previousDesign = useRef<Design>(undefined);
  useOnReturn(() => detail.current?.reload());

  /** If loading again fails, the page keeps its previous design. */
  async function loadOrKeep() {
    const design = await load(props).catch(error => {
      if (!previousDesign.current) throw error;
      return previousDesign.current;
    });
    previousDesign.current = design;
    return design;
  }

  const renderBlocks = (design: Design) => (
    <DesignBlocks
      design={design}
      render={render}
      showDesign={id => <RotationChart id={id} notShowTab isHome />}
    />
  );
  return (
    <Detail<Design>
      ref={detail}
      getData={loadOrKeep}
      render={design => {
        if (!design.shown.length) return <NoDesign />;
        if (notShowTab) return renderBlocks(design);
        return (
          <TopScroll from={props.id ? 0 : 300} contentStyle={[s.pt_(iosheight + 16), s.pb(24)]}>
            {renderBlocks(design)}
          </TopScroll>
        );
      }}
    />
  );
}

/** A page that the maker's staff designed for dealers. */
export function RotationChart(props: Props) {
  const isSignedIn = useStoreState(({ userModel }) => !!userModel.ssoLoginToken);
  const { notShowTab, isHome } = props;
  return (
    <View style={[!notShowTab && s.uf1, !isHome && s.bgColor('#fff')]}>
      {!isHome && <FocusAwareStatusBar barStyle="dark-content" backgroundColor="#fff" />}
      {isSignedIn ? <LoadedDesign key={props.id} {...props} /> : <Visitor />}
    </View>
  );
}
