import { View } from 'react-native';
import type { StoreVisit } from '../../../api/records/visits';
import { Image, palette, AtomicStyles as s, Text } from '../../../ComponentLibrary';

const stamps: Record<string, [name: string, colour: string]> = {
  T: ['合格', palette.accent],
  F: ['不合格', palette.alert],
};

const photosOf = ({ img1, img2, img3, img4, img5 }: StoreVisit) =>
  [img1, img2, img3, img4, img5].filter(photo => !!photo).slice(0, 3);

interface Props {
  visit: StoreVisit;
  /** The first line is larger. */
  lines: (string | undefined)[];
}

/** A visit's result and its first three photos. */
export function VisitSummary({ visit, lines: [firstLine, ...otherLines] }: Props) {
  const [stamp, colour] = stamps[visit.xjResult ?? ''] ?? [];
  const photos = photosOf(visit);
  return (
    <>
      <View style={s.udr}>
        <View style={s.uf1}>
          <Text style={[s.fSize(14), s.lh(20), s.color(palette.ink)]}>{firstLine}</Text>
          {otherLines.map((line, index) => (
            <Text key={index} style={[s.mt(2), s.fSize(12), s.lh(17), s.color(palette.muted)]}>
              {line}
            </Text>
          ))}
        </View>
        {stamp && colour && (
          <Text
            style={[
              ...[s.uSelfStart, s.mlr(8), s.mt(4), s.plr(8), s.ptb(2), s.radiusA(4), s.ba(1)],
              ...[s.fSize(12), s.lh(17), s.color(colour), s.bdColor(colour)],
              { transform: [{ rotate: '-8deg' }] },
            ]}
          >
            {stamp}
          </Text>
        )}
      </View>
      {photos.length > 0 && (
        <View style={[s.udr, s.mt(8), { gap: 8 }]}>
          {photos.map(photo => (
            <Image
              key={photo}
              source={{ uri: photo }}
              style={[s.w(70), s.h(70), s.radiusA(6), s.bgColor(palette.line)]}
            />
          ))}
        </View>
      )}
    </>
  );
}
