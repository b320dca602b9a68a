import { StyleSheet, View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';

/** Darkens a product's picture, and says why the product isn't available. */
export const PictureOverlay = ({ text }: { text: string }) => (
  <View style={[StyleSheet.absoluteFill, s.uac, s.ujc, s.bgColor('rgba(0,0,0,.4)')]}>
    <Text style={[s.fSize(13), s.fWeight('500'), s.color('#fff')]}>{text}</Text>
  </View>
);
