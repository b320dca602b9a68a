import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../core/AtomicStyles';
import { Button } from '../core/controls/Button';
import { IconSvg } from '../core/controls/IconSvg';
import { Text } from '../core/controls/Text';
import { isIOS } from '../core/PlatformFlags';
import { palette } from '../core/palette';

interface Props {
  value?: string;
  /** The screen's props, with the status bar's height on iOS. */
  params?: { iosheight?: number; navigation?: { goBack(): void } };
  handleGoBack?: () => void;
  /** iOS only: shows "关闭" beside the back icon. */
  showClosecharts?: boolean | number;
  handleCloseGoBack?: () => void;
  /** Actions for the whole page, at the right end. */
  right?: ReactNode;
}

/** A header for pages that draw it themselves. On iOS such pages extend under the status bar. */
export function NavigationHeader(props: Props) {
  const { value, params, handleGoBack, showClosecharts, handleCloseGoBack, right } = props;
  const showsClose = isIOS && (showClosecharts === true || showClosecharts === 1);
  const barStyle = isIOS ? [s.minh(80), s.pt_(params?.iosheight ?? 0)] : s.h(44);
  return (
    <View style={[barStyle, s.bgColor('#fff')]}>
      {/* Phones with a tall status bar still get a whole row for the title. */}
      <View style={[s.minh(36), { flexGrow: 1 }, s.ujc, s.plr(showsClose || right ? 84 : 48)]}>
        <Text
          accessibilityRole="header"
          numberOfLines={1}
          style={[s.fSize(18), s.fWeight('600'), s.color(palette.ink), s.utxc]}
        >
          {value}
        </Text>
        <View style={[s.upa, s.left(0), s.top(0), s.bottom(0), s.udr]}>
          <Button
            accessibilityLabel="返回"
            style={[s.w(44), s.ujc, s.pl(12)]}
            onPress={handleGoBack ?? (() => params?.navigation?.goBack())}
          >
            <IconSvg type="iconicBack" width={18} height={18} />
          </Button>
          {showsClose && (
            <Button style={[s.w(40), s.ujc]} onPress={() => handleCloseGoBack?.()}>
              <Text style={[s.fSize(15), s.color(palette.ink)]}>关闭</Text>
            </Button>
          )}
        </View>
        {right && <View style={[s.upa, s.right(0), s.top(0), s.bottom(0), s.udr]}>{right}</View>}
      </View>
    </View>
  );
}
