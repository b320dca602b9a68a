import { LinearGradient } from 'expo-linear-gradient';
import { View } from 'react-native';
import { dashboardPage } from '../../api';
import type { SpecialtyStore } from '../../api/records/figures';
import { joined } from '../../components/screen/phrases';
import { Tag } from '../../components/screen/Tag';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';
import { rememberPage } from '../../core/inFront';
import { NavigationService } from '../../core/NavigationService';
import { palette } from '../../core/palette';

async function openDashboard({ isSpecialShop, shopKdvCode: shopCode = '' }: SpecialtyStore) {
  const works = String(isSpecialShop) === '1' ? 'specialStore' : 'store';
  const ifStillHere = rememberPage();
  const url = await dashboardPage({ works, shopCode }).catch(() => undefined);
  if (url) ifStillHere(() => NavigationService.open('StoreDetailWebView', { url }));
}

const greyText = [s.fSize(12), s.lh(20), s.color(palette.muted)];

const Years = ({ years }: { years: string | number }) => (
  <View style={[s.udr, s.uac, s.pr(5), s.radiusA(3), s.uof, s.bgColor('#FFF6E5')]}>
    <Text
      style={[s.minw(18), s.utxc, s.fSize(11), s.lh(18), s.color('#fff'), s.bgColor('#E5A63C')]}
    >
      {years}
    </Text>
    <Text style={[s.ml(4), s.fSize(11), s.color('#B47A13')]}>进驻{years}年</Text>
  </View>
);

interface Props {
  store: SpecialtyStore;
  /** The store's figures are shown below. */
  chosen: boolean;
  /** Shows the store's figures. Missing if there is no other store. */
  onChoose?: () => void;
}

/** One of the dealer's stores, with a link to its dashboard. */
export function StoreProfile({ store, chosen, onChoose }: Props) {
  const { shopFullName, shopLevel, shopKdvCode, marketCenter, gridName } = store;
  const { enterAgeLimit: years, channel, materialGroup } = store;
  const isSpecial = String(store.isSpecialShop) === '1';
  const groups = materialGroup?.includes(',') ? materialGroup.split(',') : [];
  return (
    <LinearGradient
      colors={['#F0FAFA', '#F8FBFE']}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={[
        ...[s.mt(8), s.pl(12), s.pb(12), s.radiusA(8), s.ba(1)],
        s.bdColor(chosen && onChoose ? palette.accent : 'transparent'),
      ]}
    >
      <View style={[s.udr, s.uac]}>
        <Button
          role="radio"
          aria-checked={chosen}
          disabled={!onChoose}
          onPress={onChoose}
          style={[s.uf1, s.udr, s.uac, s.h(48)]}
        >
          <Text
            numberOfLines={1}
            style={[
              s.mr(6),
              s.fSize(15),
              s.fWeight('600'),
              s.color(palette.ink),
              { flexShrink: 1 },
            ]}
          >
            {shopFullName}
          </Text>
          {!!shopLevel && <Tag text={`${shopLevel}级`} colour={palette.waiting} />}
        </Button>
        <Button
          accessibilityLabel={`${shopFullName ?? ''}详情`}
          onPress={() => openDashboard(store)}
          style={[s.udr, s.uac, s.ujc, s.w(56), s.h(48)]}
        >
          <Text style={[s.fSize(12), s.color(palette.muted)]}>详情</Text>
          <IconSvg type="index_jiantou" width={12} height={12} />
        </Button>
      </View>
      <Text style={greyText}>
        门店编码 <Text style={s.color(palette.ink)}>{shopKdvCode}</Text>
      </Text>
      {!!(marketCenter || gridName) && (
        <Text style={greyText}>{joined(' ', marketCenter, gridName)}</Text>
      )}
      {(years || channel || isSpecial) && (
        <View style={[s.udr, s.uWrap, s.mt(6), { gap: 6 }]}>
          {!!years && <Years years={years} />}
          <Tag text={channel} />
          {isSpecial && <Tag text="专卖店" />}
        </View>
      )}
      {groups.length > 0 && (
        <View style={[s.udr, s.uWrap, s.uac, s.mt(6)]}>
          {groups.map((group, index) => (
            <View key={group} style={[s.udr, s.uac]}>
              {index > 0 && <View style={[s.w_(1), s.h(10), s.mlr(6), s.bgColor(palette.idle)]} />}
              <Text style={greyText}>{group}</Text>
            </View>
          ))}
        </View>
      )}
    </LinearGradient>
  );
}
