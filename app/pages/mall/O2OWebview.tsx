import { View } from 'react-native';
import {
  Button,
  FocusAwareStatusBar,
  IconSvg,
  inMallSession,
  loadMallStatus,
  AtomicStyles as s,
  Text,
  useLeave,
  useParams,
  WebContent,
  withSession,
} from '../../ComponentLibrary';
import { useOnChange } from '../../core/frames/useOnChange';
import { useStoreState } from '../../core/store';

/** A page of the mall, with its own header and navigation. A tab at the edge always leads back. */
export default function O2OWebview() {
  const { uri = '' } = useParams<'O2OWebview'>();
  const { iosheight, ...session } = useStoreState(({ userModel }) => userModel);
  const leave = useLeave();
  // If the mall has ended the session, its own page can't sign in again. With a new session it is loaded again.
  useOnChange([], () => void inMallSession(loadMallStatus).catch(() => {}));
  return (
    <View style={[s.uf1, s.bgColor('#fff'), s.pt_(iosheight)]}>
      <FocusAwareStatusBar barStyle="dark-content" backgroundColor="#fff" />
      <WebContent key={session.shopMsid} {...withSession(uri, session)} isPrivate />
      <Button
        accessibilityLabel="返回岚隼"
        onPress={leave}
        style={[
          ...[s.upa, s.left(0), s.top(90), s.w(28), s.ptb(10), s.uac],
          ...[s.radiusTR(10), s.radiusBR(10), s.bgColor('#00AAA6E6')],
        ]}
      >
        {[...'返回岚隼'].map(letter => (
          <Text key={letter} style={[s.fSize(13), s.lh(17), s.color('#fff')]}>
            {letter}
          </Text>
        ))}
        <IconSvg type="new_go_back_no_background_icon_white" width={16} height={16} />
      </Button>
    </View>
  );
}
