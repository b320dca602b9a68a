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
const answeredKey = 'AnnualMask2024';

/** Invites once to the report on the dealer's year, when the maker's pictures offer it. */
export function AnnualInvitation({ pictures }: { pictures?: ShownPicture[] }) {
  const [shown, setShown] = useState(false);
  const offered = !!pictures?.some(({ url }) => url === route);

  useOnChange([offered, pictures], () => {
    if (offered) AppStorage.getStore<boolean>(answeredKey).then(answered => setShown(!answered));
  });

  function answer() {
    setShown(false);
    AppStorage.setStore(answeredKey, true);
  }

  return (
    <Mask visible={shown} usepopup animationType="fade" title="年度报告">
      <View style={s.w(280)}>
        <Button
          accessibilityLabel="关闭"
          onPress={answer}
          style={[s.uSelfEnd, s.w(40), s.h(40), s.uac, s.ujc]}
        >
          <IconSvg type="maskClose" width={16} height={16} newfill="#fff" />
        </Button>
        <Button
          onPress={() => {
            NavigationService.open(route);
            answer();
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
