import { View } from 'react-native';
import { ask, StoreInspectionClient as terminalApi } from '../../../api';
import type { Store } from '../../../api/records/stores';
import type { StoreInspection } from '../../../api/records/visits';
import {
  Link,
  LoadedCard,
  NavigationService,
  palette,
  AtomicStyles as s,
  Text,
} from '../../../ComponentLibrary';

const Line = ({ taskUserName, createDate, title }: StoreInspection) => (
  <View style={[s.ptb(8), s.bt(0.5), s.bdColor('#F0F1F2')]}>
    <View style={[s.udr, s.ujb]}>
      <Text style={[{ flexShrink: 1 }, s.fSize(14), s.color(palette.ink)]}>{taskUserName}</Text>
      <Text style={[s.fSize(12), s.color(palette.muted)]}>{createDate}</Text>
    </View>
    <Text style={[s.mt(2), s.fSize(13), s.lh(18), s.color(palette.body)]}>{title}</Text>
  </View>
);

/** The last five visits to the store. */
export function Visits({ shopKdvCode: storeCode, shAddress, fullName }: Store) {
  const storeParams = { storeCode, storeAddress: shAddress, storeName: fullName };
  return (
    <LoadedCard<StoreInspection[]>
      title="巡店记录"
      right={
        <Link
          inline
          label="更多"
          onPress={() => NavigationService.navigate('ClockinDetailInfo', storeParams)}
        />
      }
      dependsOn={storeCode}
      load={async () =>
        (await ask(terminalApi.app_storycheck_getStoreInspectionRecordListForStoredo_POST, {
          storeCode,
        })) ?? []
      }
    >
      {visits => visits.slice(0, 5).map((visit, index) => <Line key={index} {...visit} />)}
    </LoadedCard>
  );
}
