import { View } from 'react-native';
import {
  NavigationService,
  Pill,
  AtomicStyles as s,
  useCountdown,
  useParams,
  WebContent,
} from '../../ComponentLibrary';
import { HostConfig } from '../../core/HostConfig';
import { LogoPage } from './signIn/LogoPage';

export interface Params {
  agree?: () => void;
  ready?: (agreed: boolean) => void;
  backPopShow?: () => void;
  account?: string;
}

/** The privacy agreement. Can be accepted if the previous page requests that. */
export default function PrivacyAgreement() {
  const params = useParams<Params>();
  const { agree, ready, backPopShow } = params;
  const { left } = useCountdown(5);

  function accept() {
    if (agree) agree();
    else if (ready) {
      ready(true);
      NavigationService.goBack();
    } else NavigationService.navigate('FirstLogin', params);
  }

  return (
    <LogoPage onLeave={backPopShow}>
      <WebContent url={`${HostConfig.portalSite}/#/privacy`} />
      {Object.keys(params).length > 0 && (
        <View style={[s.plr(24), s.pt(8), s.pb(8), s.bgColor('#fff')]}>
          <Pill
            disabled={left > 0}
            label={left > 0 ? `同意并接受(${left}s)` : '同意并接受'}
            onPress={accept}
          />
        </View>
      )}
    </LogoPage>
  );
}
