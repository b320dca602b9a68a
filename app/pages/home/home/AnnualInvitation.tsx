import { useState } from 'react';
import { View } from 'react-native';
import {
  Button,
  IconSvg,
  Image,
  Mask,
  NavigationService,
  palette,
  AtomicStyles as s,
  Text,
} from '../../../ComponentLibrary';
import { AppStorage } from '../../../core/AppStorage';
import { useOnChange } from '../../../core/frames/useOnChange';
import { remotePicture } from '../../../core/remotePicture';
import type { ShownPicture } from './usePictures';

const route = 'ReportOfAnnual';
const storageKey = 'AnnualMask2024';

/** Invites the user once to the annual report, if the maker's pictures link to it. */
export function AnnualInvitation({ pictures }: { pictures?: ShownPicture[] }) {
  const [isShown, setIsShown] = useState(false);
  const isOffered = !!pictures?.some(({ url }) => url === route);

  useOnChange([isOffered, pictures], () => {
    if (isOffered)
      AppStorage.getStore<boolean>(storageKey).then(wasClosed => setIsShown(!wasClosed));
  });

  function close() {
    setIsShown(false);
    AppStorage.setStore(storageKey, true);
  }

  return (
    <Mask visible={isShown} usepopup animationType="fade" title="年度报告">
      <View style={s.w(280)}>
        <Button
          accessibilityLabel="关闭"
          onPress={close}
          style={[s.uSelfEnd, s.w(40), s.h(40), s.uac, s.ujc]}
        >
          <IconSvg type="maskClose" width={16} height={16} newfill="#fff" />
        </Button>
        <Button
          onPress={() => {
            NavigationService.open(route);
            close();
          }}
          style={[s.h(356), s.radiusA(12), s.uof, s.uac, s.ujc, s.bgColor(palette.accent)]}
        >
          <Text style={[s.fSize(22), s.fWeight('600'), s.color('#fff')]}>查看年度报告</Text>
          <Image
            source={remotePicture('annual-report')}
            style={[s.upa, s.left(0), s.top(0), s.w(280), s.h(356)]}
          />
        </Button>
      </View>
    </Mask>
  );
}
