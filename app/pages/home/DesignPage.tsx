import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import {
  Button,
  IconSvg,
  NavigationService,
  RotationChart,
  AtomicStyles as s,
  useParams,
} from '../../ComponentLibrary';

/** A page with a single design, which other designs link to. */
export default function DesignPage() {
  const { id } = useParams<'rt'>();
  const { top } = useSafeAreaInsets();
  return (
    <View style={[s.uf1, s.bgColor('#fff')]}>
      {!!id && <RotationChart id={id} />}
      <Button
        accessibilityLabel="返回"
        hitSlop={10}
        onPress={NavigationService.goBack}
        style={[
          s.upa,
          s.left(12),
          s.top_(top + 12),
          s.w(32),
          s.h(32),
          s.radiusA(16),
          s.uac,
          s.ujc,
          s.bgColor('rgba(255,255,255,.8)'),
        ]}
      >
        <IconSvg type="iconicBack" width={18} height={18} />
      </Button>
    </View>
  );
}
