/*
 * Builds the frame of a shop's page. ShopFront lays a gradient over the page colour, then stacks a
 * spacer, the header and the children from top to bottom. ShopBack is a white back button meant
 * for that header, and contentArea is a style with rounded top corners for what lies below it.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { FocusAwareStatusBar } from '../../components/FocusAwareStatusBar';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button, IconSvg } from '../../core/controls';
import { NavigationService } from '../../core/NavigationService';
import { palette } from '../../core/palette';
import { useStoreState } from '../../core/store';

/** The area below the header, where the goods are. */
export const contentArea = [s.uf1, s.uof, s.radiusTL(12), s.radiusTR(12), s.bgColor(palette.page)];

/** The back button on the coloured header. */
export const ShopBack = () => (
  <Button
    accessibilityLabel="返回"
    onPress={NavigationService.goBack}
    style={[s.w(44), s.h(44), s.uac, s.ujc]}
  >
    <IconSvg type="new_go_back_no_background_icon_white" width={20} height={20} />
  </Button>
);

interface Props {
  header: ReactNode;
  /** The gradient behind the header. */
  colours?: [string, string];
  /**
   * Laid out straight after the header, in the height that it leaves.
   */
  children: ReactNode;
}

/** A shop's page, with a header on a coloured background. */
export function ShopFront({ header, colours = [palette.accent, '#2CC4BE'], children }: Props) {
  // The status bar is translucent, so the page also draws beneath it, and a spacer of this height
  // pushes the header down. A falsy iosheight, such as 0, gives way to androidheight.
  const { iosheight, androidheight } = useStoreState(state => state.userModel);
  return (
    <View style={[s.uf1, s.bgColor(palette.page)]}>
      <FocusAwareStatusBar barStyle="light-content" translucent backgroundColor="transparent" />
      <LinearGradient
        colors={[...colours, palette.page]}
        locations={[0, 0.6, 1]}
        style={[s.upa, s.top(0), s.left(0), s.right(0), s.h(220)]}
      />
      <View style={s.h_(iosheight || androidheight)} />
      {header}
      {children}
    </View>
  );
}
