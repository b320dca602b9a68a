import { View } from 'react-native';
import type { Store } from '../../../api/records/stores';
import {
  type Action,
  Actions,
  Card,
  callStaff,
  IconSvg,
  Image,
  NavigationService,
  palette,
  AtomicStyles as s,
  sellsToDealers,
  Text,
} from '../../../ComponentLibrary';
import { isOne } from '../../../core/CommonUtils';
import { session } from '../../../core/store';
import { showProviders } from './providers';

const open = (store: Store) => NavigationService.navigate('StoreDetail', { obj: store });

const actions: Action<Store>[] = [
  { label: '电话', run: ({ shopKdvCode }) => callStaff(shopKdvCode) },
  {
    label: '巡店',
    when: () => sellsToDealers(session().account),
    run: shop => NavigationService.navigate('Newclock', { shop }),
  },
  { label: '服务商', when: ({ isSpecialShop }) => isOne(isSpecialShop), run: showProviders },
  { label: '详情', main: true, run: open },
];

/** Photo of the store. An icon is visible until it's loaded. */
const Front = ({ img, isMe }: Store) => (
  <View
    style={[s.w(84), s.h(84), s.mr(10), s.radiusA(6), s.uof, s.uac, s.ujc, s.bgColor('#ECF8F8')]}
  >
    <IconSvg type="iconmendian" width={32} height={32} newfill="#9FD9D7" />
    {!!img && <Image source={{ uri: img }} style={[s.upa, s.w100, s.h100]} />}
    {isMe && (
      <View style={[s.upa, s.bottom(0), s.w100, s.ptb(2), s.bgColor('rgba(0,170,166,.85)')]}>
        <Text style={[s.fSize(10), s.lh(14), s.utxc, s.color('#fff')]}>我负责的门店</Text>
      </View>
    )}
  </View>
);

const smallText = [s.fSize(12), s.lh(17), s.color(palette.muted)];

export function StoreCard({ store }: { store: Store }) {
  const { shopFullName, lastyearSales, shAddress, distance, matkls = [] } = store;
  const kilometres = Number(distance);
  return (
    <Card>
      <View style={s.udr}>
        <Front {...store} />
        <View style={s.uf1}>
          <Text numberOfLines={1} style={[s.fSize(15), s.fWeight('600'), s.color(palette.ink)]}>
            {shopFullName}
          </Text>
          <Text style={[s.mt(4), smallText]}>销量 {lastyearSales}</Text>
          <View style={[s.mt(4), s.udr]}>
            <Text numberOfLines={1} style={[s.uf1, smallText]}>
              {shAddress}
            </Text>
            {!Number.isNaN(kilometres) && (
              <Text style={[s.ml(8), smallText, s.color(palette.body)]}>
                {kilometres.toFixed(2)}km
              </Text>
            )}
          </View>
          <View style={[s.mt(6), s.udr, s.uWrap, { gap: 4 }]}>
            {matkls.map(group => (
              <Text
                key={group}
                style={[
                  ...[s.plr(5), s.radiusA(3), s.uof, s.fSize(10), s.lh(16)],
                  ...[s.color('#00807C'), s.bgColor('#ECF8F8')],
                ]}
              >
                {group}
              </Text>
            ))}
          </View>
        </View>
      </View>
      <Actions of={actions} row={store} />
    </Card>
  );
}
