/*
 * Draws a product as one row, its picture beside its model and import information.
 */
import { View } from 'react-native';
import type { EvaluationProduct } from '../../../api/records/evaluations';
import { Image, joined, palette, AtomicStyles as s, Text } from '../../../ComponentLibrary';

/**
 * The props are partial, so a caller can spread a product that isn't there. The text is cut after
 * two lines.
 */
export const EvaluatedProduct = ({ imageUrl, model, importInfo }: Partial<EvaluationProduct>) => (
  <View style={[s.udr, s.uac, s.pa(8), s.radiusA(8), s.bgColor(palette.panel)]}>
    <Image
      source={{ uri: imageUrl }}
      resizeMode="contain"
      style={[s.w(48), s.h(48), s.mr(10), s.radiusA(6), s.bgColor('#fff')]}
    />
    <Text numberOfLines={2} style={[s.uf1, s.fSize(14), s.lh(20), s.color(palette.ink)]}>
      {joined('/', model, importInfo)}
    </Text>
  </View>
);
