import { View } from 'react-native';
import { ask, StoreInspectionClient as terminalApi } from '../../../api';
import type { Store } from '../../../api/records/stores';
import {
  Button,
  IconSvg,
  Image,
  palette,
  AtomicStyles as s,
  showImages,
  Text,
} from '../../../ComponentLibrary';
import { useAnswer } from '../../../core/frames/useAnswer';

interface Props {
  store: Store;
  /** Code of the material group whose area is shown. Empty: the front of the store. */
  group: string;
}

export function Photo({ store: { shopKdvCode: storeCode, img, shAddress }, group }: Props) {
  const groupAnswer = useAnswer<{ storePhoto?: string } | undefined>(group, () =>
    ask(terminalApi.app_nearStores_getStoreDetailByMatdo_GET, {
      storeCode,
      materialGroupCode: group,
    }),
  );
  const url = group ? groupAnswer.value?.storePhoto : img;
  return (
    <View style={s.bgColor('#fff')}>
      <View style={[s.h(168), s.uac, s.ujc, s.bgColor('#ECF8F8')]}>
        <IconSvg type="iconmendian" width={56} height={56} newfill="#9FD9D7" />
        {!!url && (
          <Button
            accessibilityLabel="查看图片"
            onPress={() => void showImages([url])}
            style={[s.upa, s.w100, s.h100]}
          >
            <Image source={{ uri: url }} style={[s.w100, s.h100]} />
          </Button>
        )}
      </View>
      <View style={[s.udr, s.uac, s.plr(12), s.ptb(10)]}>
        <IconSvg type="xqlp_dw" width={16} height={16} newfill={palette.muted} />
        <Text style={[s.uf1, s.ml(6), s.fSize(13), s.lh(18), s.color(palette.body)]}>
          {shAddress}
        </Text>
      </View>
    </View>
  );
}
