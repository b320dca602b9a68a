import { View } from 'react-native';
import type { OldMachine } from '../../../api/records/oldMachines';
import { Image, Price, palette, AtomicStyles as s, Text } from '../../../ComponentLibrary';
import { remotePicture } from '../../../core/remotePicture';

/** The picture for each category. The first word that the category's name contains counts. */
const pictures = {
  冰箱: 'bx',
  空调: 'kt',
  电视: 'tv',
  洗衣机: 'xyj',
  厨卫: 'cw',
  手机: 'sjbf',
  冷柜: 'lgbf',
};

const pictureOf = (category = '') =>
  Object.entries(pictures).find(([word]) => category.includes(word))?.[1];

export function OldMachineCard({ order }: { order: OldMachine }) {
  const { oldCategory, status, estimatedPrice } = order;
  const picture = pictureOf(oldCategory);
  return (
    <View style={[s.udr, s.uac, s.mt(8)]}>
      {picture && (
        <Image
          source={remotePicture(`old/${picture}`)}
          style={[s.w(56), s.h(56), s.mr(10), s.radiusA(6), s.bgColor(palette.panel)]}
        />
      )}
      <View style={s.uf1}>
        <Text style={[s.fSize(14), s.lh(20), s.color(palette.ink)]}>{oldCategory}</Text>
        <View style={[s.mt(4), s.udr, s.uac]}>
          {status !== 'DONE' && (
            <Text style={[s.mr(4), s.fSize(12), s.color(palette.muted)]}>预估</Text>
          )}
          <Price value={estimatedPrice || 0} />
        </View>
      </View>
    </View>
  );
}
