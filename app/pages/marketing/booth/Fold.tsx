import { Button, AtomicStyles as s, Text } from '../../../ComponentLibrary';

export const Fold = ({ folded, onPress }: { folded?: boolean; onPress: () => unknown }) => (
  <Button onPress={onPress} style={[s.h(40), s.uac, s.ujc]}>
    <Text style={[s.fSize(13), s.color('#00AAA6')]}>{folded ? '展开' : '收起'}</Text>
  </Button>
);
