import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';
import { NavigationService, type Target } from '../../core/NavigationService';
import { palette } from '../../core/palette';

/** A line in small print on an order's card. */
export const SmallPrintRow = ({ left, right }: { left?: string; right?: string }) => (
  <View style={[s.udr, s.uac, s.ujb, s.mt(4)]}>
    <Text numberOfLines={1} style={[s.uf1, s.fSize(12), s.lh(17), s.color(palette.muted)]}>
      {left}
    </Text>
    <Text style={[s.ml(8), s.fSize(12), s.lh(17), s.color(palette.muted)]}>{right}</Text>
  </View>
);

interface ShippingStatusProps {
  /** The latest status, and details about it. */
  name?: string;
  notes: (string | false | undefined)[];
  /** The buyer has signed for the goods. */
  signed: boolean;
  /** The page that shows the delivery. */
  to: Target;
}

export const ShippingStatus = ({ name, notes, signed, to }: ShippingStatusProps) => (
  <Button
    onPress={() => NavigationService.navigate(to.route, to.params)}
    style={[s.minh(40), s.mt(4), s.plr(10), s.radiusA(8), s.udr, s.uac, s.bgColor('#F2FAFA')]}
  >
    <IconSvg
      type={signed ? 'wuliu_new_kehuqianshou' : 'wuliu_new_fayunchuku'}
      width={18}
      height={18}
      newfill={palette.accent}
    />
    <Text style={[s.mlr(6), s.fSize(13), s.fWeight('600'), s.color(palette.ink)]}>{name}</Text>
    <Text numberOfLines={1} style={[s.uf1, s.fSize(12), s.color(palette.muted)]}>
      {[...new Set(notes.filter(Boolean))].join('  ')}
    </Text>
    <IconSvg type="new_right_arrow_icon" width={12} height={12} newfill={palette.idle} />
  </Button>
);
